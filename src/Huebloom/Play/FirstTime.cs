using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// A hand that shows a child how something is done, until it has done it once: the child's file remembers that. Games have theirs as
/// <see cref="PlayScreen.Help"/>.
/// </summary>
/// <param name="ofComputer">This computer remembers it, for all children.</param>
public sealed class FirstTime(string key, bool ofComputer = false)
{
    private Node? hand;

    /// <summary>The child has never done it.</summary>
    public bool IsDue => (ofComputer ? World.Current.Keys.GetInt(key) : UserDataManager.GetPrefsValueInt(key)) == 0;

    /// <summary>The hand taps on a thing.</summary>
    public Node? PointAt(Node thing)
    {
        Hide();
        return hand = Template.Create("Prefabs/hand_click", thing);
    }

    /// <summary>The hand carries a thing to its place, again and again. It is drawn with what it stands on.</summary>
    public Node? Carry(Image thing, Node place, Node on)
    {
        PointAt(on)?.Get<CarryingHand>()?.Show(thing, place);
        return hand;
    }

    public void Hide()
    {
        hand?.Destroy();
        hand = null;
    }

    /// <summary>The child has done it: the hand goes, and never has to come again.</summary>
    public void Done()
    {
        Hide();
        Once();
    }

    /// <summary>Now is the only time: for a hand that is shown once, whatever the child does.</summary>
    public bool Once()
    {
        if (!IsDue) return false;
        if (ofComputer) World.Current.Keys.Set(key, 1);
        else UserDataManager.Instance.SetPrefsValue(key, "1");
        return true;
    }
}
