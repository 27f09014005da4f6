using System.Numerics;
using Huebloom.Engine;

namespace Huebloom.Tests.Ui;

/// <summary>Tabs with their pages, and lists that turn page by page.</summary>
public sealed class PageTests : IDisposable
{
    private readonly Playground play = new();
    private readonly Hand hand;
    private readonly List<int> told = [];

    public PageTests() => hand = new Hand(play.World);

    public void Dispose() => play.Dispose();

    private Node Make(string template)
    {
        play.WriteContent("resources/Test.xml", $"<object name='Test'>{template}</object>");
        var screen = Template.Create("Test")!;
        play.World.Step();
        return screen;
    }

    private Tabs MakeTabs(string attributes = "") => Make($"""
        <row name="Header" size="300 60">
          <Tabs pages="First; Second; Third" {attributes} />
          <toggle name="A" size="100 60"><image name="On" fill="true" /><image name="Off" fill="true" /></toggle>
          <toggle name="B" size="100 60"><area fill="true" /></toggle>
          <toggle name="C" size="100 60"><area fill="true" /></toggle>
        </row>
        <object name="First" /><object name="Second" /><object name="Third" />
        """).Child("Header")!.Get<Tabs>()!;

    private PagedList MakeList(int pages, string attributes = "")
    {
        var list = Make($"""
            <pages name="List" size="200 100" dots="Dots" {attributes}>
              <row name="Content" anchor="0 0.5" pivot="0 0.5" size="0 100" fit="Width">
                {string.Concat(Enumerable.Range(0, pages).Select(page => $"<button name='{page}' size='200 100'/>"))}
              </row>
            </pages>
            <row name="Dots" at="0 -100" size="200 20"><toggle size="20 20"><area fill="true" /></toggle></row>
            """).Child("List")!.Get<PagedList>()!;
        list.Turned += told.Add;
        return list;
    }

    [Fact]
    public void One_tab_is_open_and_its_page_is_shown()
    {
        var tabs = MakeTabs();
        tabs.Changed += told.Add;
        Assert.Equal("First", Shown());
        hand.Tap(tabs.Node.Child("C")!);
        hand.Tap(tabs.Node.Child("C")!);
        Assert.Equal("Third", Shown());
        tabs.Fill(1);
        Assert.Equal("Second", Shown());
        Assert.Equal([2], told);
        Assert.Equal([false, true, false], tabs.Node.Children.Select(tab => tab.Get<Toggle>()!.On));

        string Shown() => Assert.Single(tabs.Pages, page => page.Shown).Name;
    }

    [Fact]
    public void Pages_that_go_on_are_only_out_of_sight_and_reach()
    {
        var tabs = MakeTabs("pagesGoOn='true'");
        hand.Tap(tabs.Node.Child("B")!);
        Assert.All(tabs.Pages, page => Assert.True(page.Shown));
        Assert.Equal([(0, false), (1, true), (0, false)], tabs.Pages.Select(page => (page.Alpha, page.TakesTouches)));
    }

    [Theory]
    [InlineData(-30, 1)]
    [InlineData(-190, 1)]
    [InlineData(-10, 0)]
    [InlineData(60, 0)]
    public void A_swipe_leads_to_the_next_page_and_rests_there(float by, int page)
    {
        var list = MakeList(3);
        hand.Push(Vector2.Zero, new Vector2(by, 0), 5);
        play.Play(1);
        Assert.Equal((page, -200f * page), (list.Page, MathF.Round(list.Content!.X, 2)));
    }

    [Fact]
    public void A_list_that_was_stopped_on_its_way_still_comes_to_rest_at_a_page()
    {
        var list = MakeList(3);
        list.Turn(2);
        play.Play(0.1);
        hand.Tap(list.Node);
        play.Play(1);
        Assert.Equal(-400, list.Content!.X, 0.01f);
        // The last page goes, as when a filter leaves less to show.
        list.Node.Below("2")!.Destroy();
        play.Play(1);
        Assert.Equal((1, -200), (list.Page, MathF.Round(list.Content.X, 2)));
    }

    [Fact]
    public void There_is_a_dot_for_each_page_and_a_dot_leads_there()
    {
        var list = MakeList(3);
        var dots = list.Dots!.Children;
        Assert.Equal([true, false, false], dots.Select(dot => dot.Get<Toggle>()!.On));
        hand.Tap(dots[2]);
        play.Play(1);
        Assert.Equal([false, false, true], dots.Select(dot => dot.Get<Toggle>()!.On));
        Assert.Equal((-400, 2), (MathF.Round(list.Content!.X, 2), Assert.Single(told)));
        Assert.DoesNotContain(MakeList(1).Dots!.Children, dot => dot.Shown);
    }

    [Fact]
    public void It_turns_by_itself_and_gives_people_time_who_turn_it()
    {
        var list = MakeList(2, "turnsEvery='5'");
        play.Play(4.5);
        hand.Push(Vector2.Zero, new Vector2(-50, 0), 5);
        play.Play(4.5);
        Assert.Equal([1], told);
        play.Play(1);
        Assert.Equal([1, 0], told);
        Assert.Equal(0, list.Page);
    }
}
