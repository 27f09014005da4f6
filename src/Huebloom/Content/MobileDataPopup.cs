using Huebloom.Engine;

namespace Huebloom;

/// <summary>Asks a grown-up before a pack is fetched over a connection that may cost money. Closed without an answer, it means no.</summary>
public sealed class MobileDataPopup : Popup
{
    public bool? Answer { get; private set; }

    public static MobileDataPopup? Ask() => StackManager.Instance.SpawnUIScreen(nameof(MobileDataPopup))?.Get<MobileDataPopup>();

    // Voices are asked for by somebody who reads their language.
    protected override void OnStart()
    {
        var language = SpokenLanguage.Instance;
        if (language.Fetch is { State: PackState.NeedsPermission }) this.SpeakIn(language.Wanted);
    }

    private void OnYesClick() => Press(() => Say(true));

    private void OnNoClick() => Press(() => Say(false));

    private void Say(bool answer)
    {
        Answer = answer;
        CloseInvoke();
    }
}
