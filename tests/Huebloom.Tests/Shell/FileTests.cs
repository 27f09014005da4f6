/*
 * Checks what the game writes to and reads from its folder: XML documents plain or enciphered, a
 * JPEG picture of a node, and WebP photos shown in an image. xUnit builds a new instance of the
 * class for each test, so each case gets a TestGame that has played a moment in the constructor
 * and is ended in Dispose. The tests reach the game through static members and singletons, so the
 * game must be running before they are called.
 */
using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Shell;

/// <summary>Files that the game writes beside those of the children.</summary>
public sealed class FileTests : IDisposable
{
    private readonly TestGame game = new("--offline");

    public FileTests() => game.Player.Play(0.1);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("01234567890123456789012345678901")]
    public void A_saved_document_comes_back_also_from_a_cipher(string key)
    {
        // The key is static and serves both the XML calls and the Base64 calls below, so it has to
        // be set before the first of them.
        DataEncryptor.Key.Value = key;
        // German and Cyrillic letters and a dash take more than one byte in UTF-8, so a wrong
        // encoding on either way would show.
        var written = new XDocument(new XElement("Toys", new XElement("Toy", new XAttribute("name", "Bär – мишка"))));
        Assert.True(XMLParser.SaveXML(written, "Toys.xml", doEncrypt: true, DirectoryName: "Box"));
        // The raw text is read past the parser, because a round trip alone would also succeed if
        // nothing had been enciphered.
        Assert.Equal(key == "", game.Player.World.Files.ReadText("Box/Toys.xml")!.Contains("Toy"));
        var read = XMLParser.ParseXML("Box/Toys.xml", FileLocation.PersistantResource, isEncrypted: true);
        Assert.Equal(written.ToString(), read?.ToString());
        XMLParser.deleteDirectory("Box");
        Assert.False(XMLParser.fileExists("Box/Toys.xml", FileLocation.PersistantResource));
        Assert.Null(XMLParser.ParseXML("Box/Toys.xml", FileLocation.PersistantResource));
        Assert.Equal("Bär", DataEncryptor.DecryptBase64(DataEncryptor.EncryptBase64("Bär")));
        // Without its space this has six letters, which is no whole number of Base64 groups of
        // four; such text comes back as it was instead of throwing.
        Assert.Equal("no code", DataEncryptor.DecryptBase64("no code"));
        // The first text is not closed, and the second is well formed but brings a DTD with an
        // entity; both must end in null and not in an exception.
        foreach (string broken in new[] { "<Toys>", "<!DOCTYPE Toys [<!ENTITY toy 'Bear'>]><Toys>&toy;</Toys>" })
        {
            game.Player.World.Files.Write("Broken.xml", broken);
            Assert.Null(XMLParser.ParseXML("Broken.xml", FileLocation.PersistantResource));
        }
    }

    [Fact]
    public void A_certificate_is_pictured_alone_and_in_full()
    {
        // Scale, turn and position must not reach the picture, which depends on the node's own
        // size: 3500 / 300.5 is about 11.65 pixels a unit, and 200.9 units then give 2340 pixels.
        // Cutting the size to 300 by 200 would give 2333 and fail.
        var sheet = new Node("Sheet") { SizeDelta = new(300.5f, 200.9f), Scale = new(0.5f), Turn = 10, Position = new(900, 0) };
        sheet.Add(new Image { Colour = SKColors.Red });
        var corner = new Node("Corner") { SizeDelta = new(100, 100), AnchorMin = new(0, 1), AnchorMax = new(0, 1), Pivot = new(0, 1) };
        corner.Add(new Image { Colour = SKColors.Blue });
        corner.SetParent(sheet);
        sheet.SetParent(GameUIController.Instance.UICanvas);
        // The popup opens after the sheet and lies over it, so it would spoil the picture if the
        // screen itself were copied.
        StackManager.Instance.SpawnUIScreen("ThanksPopup");
        game.Player.Play(0.5);

        string? told = null;
        CameraScript.Instance.CapturedScreen_Obj = sheet;
        CameraScript.Instance.loadScreenForCapture(_ => Assert.Fail("the second call takes the place of the first"));
        CameraScript.Instance.loadScreenForCapture(path => told = path);
        game.Player.Play(0.1);

        Assert.Equal(Path.Combine(game.Folder, "Child_1.jpg"), told);
        using var picture = SKBitmap.Decode(told);
        Assert.Equal(3500, picture.Width, 1.0);
        Assert.Equal(2340, picture.Height, 1.0);
        // The blue corner measures 100 units, about 1165 pixels, so this point is near its middle,
        // and the next lies in the red at the opposite corner. JPEG changes colours slightly,
        // hence limits and not equal values.
        Assert.True(picture.GetPixel(580, 580) is { Blue: > 240, Red: < 15 });
        Assert.True(picture.GetPixel(3460, 2300) is { Red: > 240, Blue: < 15 });
        CameraScript.Instance.Delete_capturedScreen();
        Assert.False(File.Exists(told));
    }

    [Fact]
    public void A_photo_is_shown_and_gives_way_to_that_of_the_store()
    {
        using var play = new Playground();
        foreach (var (name, colour) in new[] { ("Family", SKColors.Red), ("Shop", SKColors.Blue) })
        {
            using var paper = new SKBitmap(8, 6);
            paper.Erase(colour);
            play.WriteContent($"resources/{name}.webp", "");
            // The path comes from Find, which needs the file made in the line before; the encoded
            // picture then replaces its content.
            File.WriteAllBytes(play.World.Content.Find($"resources/{name}", ".webp")!, paper.Encode(SKEncodedImageFormat.Webp, 100).ToArray());
        }
        var image = new RawImage();
        var photo = play.Make("Photo", image, new LoadWebpImage { AssignBytesFile = "Family" });
        Assert.Equal((8, 6), (image.Made!.Width, image.Made.Height));
        var family = image.Made;
        play.Make("Shop", new OSWiseSettingUpdateWebP { thisGameObject = photo, isChangeSprite = true, spriteGoogle = "Shop" });
        Assert.NotSame(family, image.Made);
        play.Make("Gone", new OSWiseSettingUpdateWebP { thisGameObject = photo, isObjectDisable = true, isObjectDisableGoogle = true });
        Assert.False(photo.Active);
        // A name without a file clears the picture, so the photo shown before does not stay.
        photo.Get<LoadWebpImage>()!.ResetImagesAfterSet("Nowhere");
        Assert.Null(image.Made);
    }
}
