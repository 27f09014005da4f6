using Huebloom.Engine;

namespace Huebloom;

/// <summary>One part of the founder's message on the first page: a button to hear it, and how far it is.</summary>
public sealed class FounderRecording : Component
{
    private const float TitleAbovePlayer = 13;

    [Part] private Node btn_Play = null!;
    [Part] private Node btn_Pause = null!;
    [Part] private Label DownloadProgress = null!;
    [Part] private Node PlayMode = null!;
    [Part] private Node Title = null!;
    [Part] private Label CurrentTimeTxt = null!;
    [Part] private Label totalTimeTxt = null!;
    [Part] private Image Bar = null!;

    /// <summary>"Sound_2" is the clip "Speech_2".</summary>
    public string ClipName => "Speech_" + Node.Name.Split('_')[^1];

    /// <summary>Nothing of it is played: only its title is seen.</summary>
    public void Close()
    {
        PlayMode.Active = false;
        Title.Y = 3;
        ShowButton(isPlaying: false);
    }

    public void ShowButton(bool isPlaying)
    {
        btn_Play.Active = !isPlaying;
        btn_Pause.Active = isPlaying;
        DownloadProgress.Node.Active = false;
    }

    public void ShowTime(float played, float length)
    {
        PlayMode.Active = true;
        Title.Y = TitleAbovePlayer;
        Bar.Amount = length > 0 ? played / length : 0;
        CurrentTimeTxt.Text = Time(played);
        totalTimeTxt.Text = "- " + Time(length - played);
    }

    public void ShowDownload(float progress)
    {
        btn_Play.Active = btn_Pause.Active = false;
        DownloadProgress.Node.Active = true;
        DownloadProgress.Text = $"{(int)(progress * 100)}%";
    }

    public static string Time(float seconds) => TimeSpan.FromSeconds((int)seconds).ToString(@"mm\:ss");
}
