using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

public class WildFingersTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Five_fingers_gone_wild_break_nothing_and_leave_nothing_pressed(int seed)
    {
        using var play = new Playground();
        play.WriteContent("resources/All.xml", """
            <object fill="true">
              <button at="-400 200"/><toggle at="-250 200"><image name="On"/><image name="Off"/></toggle>
              <slider at="0 200" size="300 60"><image fill="true"/><object name="Track" fill="true"><image name="Handle" size="60 60"/></object></slider>
              <scroll name="List" at="-300 -50" size="300 300" horizontal="true" verticalBar="Bar">
                <column name="Content" fit="Both"><button size="400 100"/><button size="400 100"/><field size="400 60"><text name="Text" fill="true"/></field><button size="400 100"/></column>
              </scroll>
              <scrollbar name="Bar" at="-100 -50" size="40 300" direction="Up"><image name="Handle" size="40 0"/></scrollbar>
              <dropdown at="300 200" size="200 60"><text name="Label"/>
                <object name="Dropdown List" active="false" at="0 -150"><column name="Content" fit="Both"><toggle size="200 60"><image name="On"/><area fill="true"/><text/></toggle></column></object>
              </dropdown>
            </object>
            """);
        var screen = Template.Create("All")!;
        screen.GetBelow<Dropdown>()!.Options = ["one", "two", "three"];
        var random = new Random(seed);
        var input = play.World.Input;
        for (int i = 0; i < 6000; i++)
        {
            int finger = random.Next(5);
            switch (random.Next(20))
            {
                case < 5: input.Press(finger, random.Next(1136), random.Next(640)); break;
                case < 13: input.Move(finger, random.Next(1136), random.Next(640)); break;
                case < 16: input.Release(finger); break;
                case 16: input.Type("ab שלום\n"); break;
                case 17: input.KeyDown((Key)random.Next(1, 15)); break;
                case 18: input.Locked = random.Next(3) == 0; break;
                default: play.World.Device.Focus(random.Next(2) == 0); break;
            }
            if (random.Next(2) == 0) play.World.Step();
        }
        for (int finger = 0; finger < 5; finger++) input.Release(finger);
        play.Play(3);
        Assert.Empty(play.World.Journal.Troubles);
        Assert.All(screen.AllBelow<Selectable>(), control => Assert.False(control.IsPressed));
        Assert.False(screen.GetBelow<ScrollView>()!.IsDragged);
        Assert.InRange(screen.GetBelow<ScrollView>()!.VerticalPosition, 0, 1);
    }
}
