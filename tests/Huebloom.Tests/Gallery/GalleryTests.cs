using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.Gallery;

public sealed class GalleryTests : IDisposable
{
    private readonly TestGame game = new("--gallery");

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    private string Caption => Player.Find("Caption")!.Get<Label>()!.Text;

    private void Visit(string room, string find)
    {
        Player.Tap($"Doors/{room}");
        Player.Type(find);
        Player.Key(Key.Down);
        Player.Play(0.2);
    }

    [Fact]
    public void A_few_letters_find_everything_that_can_be_seen_and_heard()
    {
        Player.Play(0.1);
        Visit("Characters", "garden db jump");
        Assert.Equal("dabbet", Player.Find("Puppet")!.Get<Skeleton>()!.Character);
        Assert.StartsWith("garden: ", Caption);
        Visit("Characters", "red egg happy");
        Assert.Equal("objects/garden/Egg", Player.Find("Puppet")!.Get<Skeleton>()!.Character);
        Visit("Pictures", "garden egg");
        Assert.Equal(("objects/garden/Egg", 120f), (Player.Find("Large")!.Get<Image>()!.Picture!.Path, Player.Find("Small")!.Size.X));
        Visit("Effects", "collect red");
        Assert.True(Player.Find("collect_Red")!.GetBelow<ParticleEmitter>()!.Count > 0);
        Visit("Sounds", "englishsound match the shapes");
        Assert.Equal("Match the shapes", Player.World.Speakers.TakeHeard().Single().Clip);
        Assert.Empty(Player.World.Journal.Troubles);
    }

    [Fact]
    public void The_list_goes_on_as_long_as_there_are_things()
    {
        Player.Play(0.1);
        Player.Tap("Doors/Pictures");
        Player.Type("textures/stickers");
        Player.Key(Key.Down);
        for (int i = 0; i < 90; i++) Player.Key(Key.Down);
        Player.Play(0.5);
        Assert.Contains("Textures/Stickers/9", Caption);
        Assert.Equal("91", Player.Find("Count")!.Get<Label>()!.Text);
    }
}
