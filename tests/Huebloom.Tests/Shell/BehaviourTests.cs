/*
 * Puts single components on bare nodes under the canvas of a running game and checks what they do
 * with no other code to help them. Make builds such a node, Motions gives it an Animator from
 * template text, and Player.Play moves the time on. Many checks stand just before and just after
 * the moment when something is due, so the lengths of the Play calls belong together: a change of
 * one shifts the later ones.
 */
using System.Xml.Linq;
using Huebloom.Drive;
using Huebloom.Engine;
using Themes = Huebloom.GameUIController.Themes;

namespace Huebloom.Tests.Shell;

/// <summary>Small things that templates let their objects do by themselves.</summary>
public sealed class BehaviourTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    private Player Player => game.Player;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The components go on in the order given, and the node joins the canvas only when it has them
    /// all, so that one which looks for its neighbours on arriving can find them.
    /// </summary>
    private static Node Make(params Component[] components)
    {
        var node = new Node("thing");
        foreach (var component in components) node.Add(component);
        node.SetParent(GameUIController.Instance.UICanvas);
        return node;
    }

    [Fact]
    public void Dots_are_counted_anew_each_time_a_loading_text_is_shown()
    {
        var text = new Label();
        var node = Make(text, new LoadingText());
        for (int round = 0; round < 2; round++)
        {
            // Half a second puts the checks in the middle of each step, away from the change. The
            // round ends at 6.5 seconds; if the count went on, the next check at 7 would not find
            // the empty text that a new start gives.
            Player.Play(0.5);
            foreach (string dots in new[] { "", ".", "..", "...", "", "." })
            {
                Assert.Equal(dots, text.Text);
                Player.Play(1);
            }
            node.Active = false;
            node.Active = true;
        }
    }

    [Fact]
    public void Things_are_there_in_their_season_and_some_never()
    {
        // The theme must be set before the nodes are made, because Shown is read as soon as Make
        // returns.
        GameUIController.ActiveTheme.Value = Themes.ChristmasTheme;
        Assert.False(Make(new ObjectThemeData()).Shown);
        Assert.True(Make(new ObjectThemeData { Christmas_isActive = true }).Shown);
        var never = Make(new ForcefullyDisable());
        // Switching it on from outside must not help against ForcefullyDisable.
        never.Active = true;
        Assert.False(never.Shown);
        var brief = Make(new DeleteObject { Delay = 1 });
        Player.Play(0.9);
        Assert.True(brief.Alive());
        Player.Play(0.2);
        Assert.False(brief.Alive());
    }

    [Fact]
    public void Pages_slide_or_pop_in_and_begin_again_when_they_were_hidden()
    {
        var slides = Make(new OnBoardAnimation { isPosAnim = true, OldPos = new(500, 0), NewPos = new(10, 20) });
        var pops = Make(new OnBoardAnimation());
        for (int time = 0; time < 2; time++)
        {
            Player.Play(0.6);
            Assert.Equal((new(10, 20), new(1, 1)), (slides.Position, pops.Scale));
            slides.Active = pops.Active = false;
            // Read while both are hidden: hiding itself must put them back to the start, 500 to
            // the side or with no height, so that the old end is not seen when they are shown
            // again.
            Assert.Equal((new(500, 0), new(1, 0)), (slides.Position, pops.Scale));
            slides.Active = pops.Active = true;
        }
    }

    [Fact]
    public void What_is_in_a_button_hides_while_a_grown_up_is_asked()
    {
        var button = Make(new DisableButtonChangeScreen());
        var inside = new Node("inside");
        // The child comes after the component is already at work, and must be hidden all the same.
        inside.SetParent(button);
        StackManager.Instance.SpawnUIScreen("GrownUpScreen");
        Assert.False(inside.Shown);
        StackManager.Instance.OnBackButtonPressed(true);
        Assert.True(inside.Shown);
    }

    /// <summary>
    /// Any problem that Read reports fails the test, so a mistake in the template text does not
    /// pass for a motion that stands still.
    /// </summary>
    private static Animator Motions(string motions)
    {
        var animator = new Animator();
        animator.Read(XElement.Parse($"<Animator>{motions}</Animator>"), (_, problem) => Assert.Fail(problem));
        return animator;
    }

    [Fact]
    public void A_film_can_be_held_and_seen_again_and_tells_its_end()
    {
        var film = new VideoPlayer();
        var screen = Make(Motions("<motion name='Film' length='3'><turn at='0 3' by='0 90' ease='linear'/></motion>"), new AudioSource(), film, new VideoPlayController());
        int ends = 0;
        // The end of another film would add 100, so the count shows both how often and for which
        // film the call came.
        VideoPlayController.OnVideoPlayCompleted.Add(over => ends += over == film ? 1 : 100);
        film.Play();
        Player.Play(1);
        // Without Prepare, Play must do nothing: neither the time nor the picture moves.
        Assert.Equal((0, 0f), (film.Time, screen.Turn));
        film.Prepare();
        Player.Play(0.1);
        for (int time = 1; time <= 2; time++)
        {
            film.Play();
            Player.Play(1);
            film.Pause();
            Player.Play(5);
            Assert.True(film.IsPaused);
            // The motion turns 90 degrees in 3 seconds, so one second gives 30, and the 5 seconds
            // of pause add nothing. In the second round this also shows that Play after the end
            // begins from 0.
            Assert.Equal(30, screen.Turn, 1f);
            film.Play();
            Player.Play(1.9);
            // 1 + 1.9 = 2.9 seconds are played, just short of the end; the next 0.2 go past 3.
            Assert.Equal(time - 1, ends);
            Player.Play(0.2);
            Assert.Equal((time, film.Length, false), (ends, film.Time, film.IsPaused));
        }
    }

    [Fact]
    public void A_toy_beside_Pipkin_moves_in_one_of_two_ways_and_rests_again()
    {
        var seen = new HashSet<string>();
        for (int visit = 0; visit < 10; visit++)
        {
            var motions = Motions("""
                <motion name='Rest' on='AnimState = 0' length='9'/>
                <motion name='Rock' on='AnimState = 1' length='1'><event at='1' call='ResetAnimVariable'/></motion>
                <motion name='Hop' on='AnimState = 2' length='1'><event at='1' call='ResetAnimVariable'/></motion>
                """);
            Make(motions, new AnimationControlPipkinMainScreen());
            // The way is chosen by the time Make returns, before any time is played. The event at
            // 1 second then has to bring AnimState back to 0, which leads to Rest.
            seen.Add(motions.Playing!.Name);
            Player.Play(1.1);
            Assert.Equal("Rest", motions.Playing.Name);
        }
        Assert.Equal(["Hop", "Rock"], seen.Order());
    }

    [Fact]
    public void A_list_is_measured_when_its_screen_has_come_and_moves_in_small_steps()
    {
        var view = new ScrollView();
        var list = Make(new ColumnLayout { Fit = Fit.Height }, new EnableContentSize(), view, new ChangeScrollSpeed());
        new Node("row") { SizeDelta = new(100, 70) }.SetParent(list);
        Player.Play(0.25);
        // The measuring is due between 0.25 and 0.35 seconds; until then the list must not yet
        // have the height of its one row.
        Assert.NotEqual(70, list.Size.Y);
        Player.Play(0.1);
        Assert.Equal((70, 30), (list.Size.Y, view.Sensitivity));
    }

    [Fact]
    public void Makers_lead_from_one_picture_to_the_next_in_its_own_size()
    {
        var pictures = new[] { "ui/popup", "ui/logo" }.Select(path => Player.World.Pictures.Get(path)!).ToArray();
        var (screen, shape) = (new Node("screen"), new Node("shape"));
        var image = new Image { Picture = pictures[0] };
        shape.Add(image);
        shape.SetParent(screen);
        screen.Add(new AnimateTest { shapesImages = pictures });
        screen.SetParent(GameUIController.Instance.UICanvas);
        // Starting from the first of two pictures, the second call must lead round from the last
        // to the first.
        foreach (var picture in new[] { pictures[1], pictures[0] })
        {
            new Handler(image, "OnChangeImageButtonPressed").Call();
            Assert.Equal((picture, new(picture.Width, picture.Height)), (image.Picture, shape.Size));
        }
    }
}
