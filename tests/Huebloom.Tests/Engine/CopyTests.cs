using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Engine;

public class CopyTests
{
    public sealed class CopiedRow : Component
    {
        [Part] private readonly Node inside = null!;
        [Part] public Image[] Pictures = [];
        public Node Outside = null!;
        public List<string> Names = [];
        public Handler? Click;
        public int Called;
        public Node Inside => inside;
        protected override void OnCreate() => Called++;
    }

    [Fact]
    public void A_copy_looks_the_same_and_holds_its_own_parts()
    {
        using var play = new Playground();
        TemplateKinds.AddClasses(typeof(CopyTests).Assembly);
        play.WriteContent("resources/List.xml", """
            <object name="List">
              <object name="Sun" />
              <object name="Row" at="3 4" alpha="0.5" active="false">
                <CopiedRow Pictures="Inside" Outside="Sun" Names="a; b" />
                <image name="Inside" colour="#FF0000"><object name="Deep" scale="2" /></image>
              </object>
            </object>
            """);
        var list = Template.Create("List")!;
        var row = list.Child("Row")!;
        row.Get<CopiedRow>()!.Names.Add("c");
        var copy = row.Copy();
        copy.Active = true;
        var (first, second) = (row.Get<CopiedRow>()!, copy.Get<CopiedRow>()!);
        second.Names.Add("d");
        Assert.Equal((new Vector2(3, 4), 0.5f, list), (copy.Position, copy.Alpha, copy.Parent));
        Assert.Equal(new Vector2(2), copy.Below("Deep")!.Scale);
        Assert.Same(copy.Child("Inside"), second.Inside);
        Assert.Same(copy.Child("Inside")!.Get<Image>(), second.Pictures[0]);
        Assert.NotSame(first.Pictures[0], second.Pictures[0]);
        Assert.Equal(first.Pictures[0].Colour, second.Pictures[0].Colour);
        Assert.Same(list.Child("Sun"), second.Outside);
        Assert.Equal(("a b c", "a b c d"), (string.Join(' ', first.Names), string.Join(' ', second.Names)));
        Assert.Equal((0, 1), (first.Called, second.Called));
        Assert.Empty(play.World.Journal.Troubles);
    }
}
