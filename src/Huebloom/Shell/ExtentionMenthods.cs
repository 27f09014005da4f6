using System.Globalization;
using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Small things that every screen needs: popups in and out, places set back, numbers read, lists shuffled.</summary>
public static class ExtentionMenthods
{
    /// <summary>Lets a popup slide in; false when it has no transition.</summary>
    public static bool OnWindowSpawned(Node thisWindow)
    {
        if (thisWindow.Get<WindowTransition>() is not { } transition) return false;
        transition.OnWindowSpawn();
        return true;
    }

    /// <summary>Takes a popup away and off the screen stack; false when it has no transition.</summary>
    public static bool OnWindowDepawned(Node? thisWindow)
    {
        if (!thisWindow.Alive() || thisWindow.Get<WindowTransition>() is not { } transition) return false;
        StackManager.Instance.TakeOff(thisWindow);
        transition.OnWindowDespawn();
        return true;
    }

    /// <summary>The place that a screen takes on its canvas: in the middle, as large as its anchors say.</summary>
    public static void ResetRectTransform(Node thisObject)
    {
        thisObject.LocalPosition = Vector2.Zero;
        thisObject.Scale = Vector2.One;
        thisObject.SizeDelta = Vector2.Zero;
    }

    public static int TryParseInt(string? Value, int defaultValueToReturn) =>
        int.TryParse(Value, NumberStyles.Integer, CultureInfo.CurrentCulture, out int number) ? number : defaultValueToReturn;

    public static float TryParseFloat(string? Value, float defaultValueToReturn) =>
        float.TryParse(Value, NumberStyles.Float, CultureInfo.CurrentCulture, out float number) ? number : defaultValueToReturn;

    /// <summary>Brings a list into a random order, in place.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (int n = list.Count; n > 1;)
        {
            int k = World.Current.Random.Next(n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    /// <summary>One of them, by chance.</summary>
    public static T Pick<T>(this IReadOnlyList<T> list) => list[World.Current.Random.Next(list.Count)];
}
