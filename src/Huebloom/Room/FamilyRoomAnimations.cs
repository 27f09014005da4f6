using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin's father, his mother, the baby and the cat. Left alone, they tell about themselves in turn.</summary>
public sealed class FamilyRoomAnimations : CharacterManager
{
    [Part] private Skeleton Father = null!, Mother = null!, Baby = null!;
    private int randint;

    protected override string Role => "family";

    protected override string Introduction => "Family introduction";

    protected override void PassTime()
    {
        var (who, line) = (randint++ % 3) switch
        {
            0 => (Baby, "Baby by itself"),
            1 => (Father, "Father by himself"),
            _ => (Mother, "Mother by herself"),
        };
        who.Do(line, () => WaitFor(3));
    }
}
