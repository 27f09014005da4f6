/*
 * Checks two sides of culture: content with negative numbers must load the same under any machine
 * culture, and profile names must be compared by the casing rules of the family's own writing.
 * CurrentCulture is kept by a field initializer before each test and put back in Dispose.
 */
using System.Globalization;
using Huebloom.Engine;

namespace Huebloom.Tests.Localisation;

/// <summary>Computers write numbers and compare names each in its own way; the game reads its files in one.</summary>
public sealed class CultureTests : IDisposable
{
    private readonly CultureInfo usual = CultureInfo.CurrentCulture;

    public void Dispose() => CultureInfo.CurrentCulture = usual;

    [Fact]
    public void Fish_swim_on_lanes_of_their_own_where_a_minus_looks_otherwise()
    {
        // Set before the game is built, so that loading already runs under Persian number rules.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("fa-IR");
        using var game = new TestGame("--screen", "FishColorMode");
        game.Player.Play(20);
        var lanes = World.Current.Root.AllBelow<FishController>().Select(fish => MathF.Round(fish.Node.Y / 50)).Distinct();
        Assert.True(lanes.Count() > 2, string.Join(" ", lanes));
    }

    [Fact]
    public void The_names_of_children_are_compared_as_their_family_writes()
    {
        using var game = new TestGame();
        Assert.False(ProfileName.IsSame("Işıl", "IŞIL"));
        game.Player.System.Writing = CultureInfo.GetCultureInfo("tr-TR");
        Assert.True(ProfileName.IsSame("Işıl", "IŞIL"));
    }
}
