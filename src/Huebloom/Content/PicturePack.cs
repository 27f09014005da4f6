using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pictures that a family asks for one by one although all of them come in one pack: it remembers which were asked for, and fetches the pack
/// for one of them at a time. Who looks later finds how far it is.
/// </summary>
/// <param name="pack">The pack's name.</param>
/// <param name="askedKey">Key of the device: the numbers that were asked for, as "1,5". The first counts from the start.</param>
/// <param name="over">Told at the end: the number, and whether its picture is here.</param>
/// <param name="ownNumbers">The pictures that come with the game.</param>
public sealed class PicturePack(string pack, string askedKey, SharedEvent<int, bool> over, params int[] ownNumbers) : Component
{
    private const float SecondsUntilCheck = 1.5f;

    private PackRequest? request;

    /// <summary>The picture for which the pack is on its way, or 0.</summary>
    public int Loading { get; private set; }

    public int Percent => (int)(100 * (request?.Progress ?? 0));

    private List<string> Asked => [.. World.Keys.GetText(askedKey, "1").Split(',').Distinct()];

    private bool HasCome => GameAssetManager.Instance.AssetBundles.Contains(pack);

    public bool IsOwn(int number) => ownNumbers.Contains(number);

    public bool IsHere(int number) => IsOwn(number) || HasCome;

    public bool WasAskedFor(int number) => Asked.Contains($"{number}");

    /// <summary>Nothing happens while another one is on its way.</summary>
    public void Ask(int number)
    {
        if (Loading == 0) Run(Fetch(number));
    }

    private IEnumerator<Wait> Fetch(int number)
    {
        Loading = number;
        request = PackStore.Instance.Fetch(pack);
        yield return Until(() => request is null or { IsOver: true });
        (Loading, request) = (0, null);
        if (IsHere(number)) World.Keys.Set(askedKey, string.Join(',', Asked.Append($"{number}").Distinct()));
        over.Raise(number, IsHere(number));
    }

    /// <summary>The family had the pictures once, and they are gone: they come again, as soon as the game has settled.</summary>
    public void BringBack() => CallLater(FetchAgain, SecondsUntilCheck);

    private void FetchAgain()
    {
        if (Asked.Count > 1 && !HasCome && PackStore.Instance.IsReachable) PackStore.Instance.Fetch(pack)?.IsWaitedFor = false;
    }
}
