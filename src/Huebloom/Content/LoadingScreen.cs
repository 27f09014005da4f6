/*
 * Plays the opening and then hands over to the home screen, which another component builds behind
 * it meanwhile. OnCreate prepares one of two shows, and OnStart runs either the show with its bar
 * or just the logo. Every way through ends in OnAnimationCompletes, which draws the curtain, sets
 * the home screen free and destroys this object.
 */
using Huebloom.Engine;

namespace Huebloom;

/// <summary>The opening of the game: the friends tumble into the meadow and dance while a bar fills, then the clouds part on the home screen.</summary>
public sealed class LoadingScreen : Component
{
    private const string IntroKey = "IsShowCharIntroOnLaunch";
    /// <summary>
    /// With the intro the bar ends the opening after about 11 seconds at the latest: 0.2 + 1.5 +
    /// 0.05 + 6.7 + 2.6.
    /// </summary>
    private const float SecondsWithoutIntro = 2.1f, SecondsOfBar = 6.7f, SecondsWhenFull = 2.6f, SecondsToClose = 0.4f, SecondsToOpen = 0.6f;

    [Part] private Label txtPercentage = null!;
    [Part] private Label txtLoadingScreen = null!;
    [Part] private Image PercentageFill = null!;
    [Part] private Node Youtube = null!;
    [Part] private Node LogoImage = null!;
    [Part("Intro_Video_Friends")] private Intro_Video_Friends objIntro_Video_Friends = null!;
    [Part] private Node Curtain = null!;
    [Part(".")] private LoadingScreenLoadAssets home = null!;

    private bool isCallCompletedVideo;

    /// <summary>The number of this start, from 1.</summary>
    private static int LaunchCount => World.Keys.GetInt(SelectLangugaeFromSystemLangaugeController.LaunchCount) + 1;

    /// <summary>
    /// A missing key counts as on, because OnCreate asks before Begin has written it.
    /// </summary>
    private static bool IsIntroOn => World.Keys.GetInt(IntroKey, 1) == 1;

    protected override void OnCreate()
    {
        UserDataManager.ReadAhead();
        World.Speakers.IsQuiet = !UserDataManager.IsSwitchedOn("isSoundEnabled");
        // The upper bound is exclusive, so this picks show 1 or 2.
        if (IsIntroOn) objIntro_Video_Friends.Prepare(World.Random.Next(1, 3));
    }

    // As the language of the last time left them: no table of texts is read yet.
    protected override void OnEnable()
    {
        txtLoadingScreen.Text = World.Keys.GetText("DisplayLoadingScreen", "Loading...");
        string code = World.Keys.GetText("DisplayLoadingScreenLocale", "EN");
        // An unknown locale keeps the label's font and the bar's direction as they are.
        if (LocaleData.LocaleManagerData.Find(locale => locale.languageLocale == code) is not { } last) return;
        txtLoadingScreen.Font = last.LanguageFont ?? txtLoadingScreen.Font;
        PercentageFill.Node.IsFlipped = last.IsRightToLeft;
    }

    protected override void OnStart() => Run(Begin());

    private IEnumerator<Wait> Begin()
    {
        if (!World.Keys.Has(IntroKey)) World.Keys.Set(IntroKey, 1);
        if (LaunchCount % 2 == 0) Youtube.Active = true;
        if (IsIntroOn)
        {
            LogoImage.Play("Arrive");
            yield return 0.2f;
            Run(objIntro_Video_Friends.StartVideoAnimations());
            Run(BarFill());
        }
        else
        {
            LogoImage.Play("ArriveAlone");
            yield return SecondsWithoutIntro;
            OnAnimationCompletes();
        }
    }

    /// <summary>Counts to a hundred in a few jumps, as children count. It measures nothing.</summary>
    private IEnumerator<Wait> BarFill()
    {
        // With 9 jumps a step is 11, and mark 0 lies in 0 to 10, mark 1 in 11 to 21. The marks
        // therefore only rise, and the added 100 gives the last jump its end.
        int jumps = World.Random.Next(9, 15), step = 100 / jumps;
        int[] marks = [.. Enumerable.Range(0, jumps).Select(jump => World.Random.Next(jump * step, (jump + 1) * step)), 100];
        yield return 1.5f;
        PercentageFill.Node.Parent!.Active = true;
        ShowPercentage(0);
        yield return 0.05f;
        for (int jump = 0; jump < jumps; jump++)
        {
            Run(Count(marks[jump], marks[jump + 1]));
            yield return SecondsOfBar / jumps;
        }
        ShowPercentage(100);
        yield return SecondsWhenFull;
        OnAnimationCompletes();
    }

    /// <summary>
    /// Shows one percent a frame and stops before the end: from 5 to 18 it shows 5 to 17, and the
    /// next jump begins with 18.
    /// </summary>
    private IEnumerator<Wait> Count(int from, int to)
    {
        for (int percent = from; percent < to; percent++)
        {
            ShowPercentage(percent);
            yield return Wait.Frame;
        }
    }

    private void ShowPercentage(int percent)
    {
        txtPercentage.Text = $"{percent}%";
        PercentageFill.Amount = percent / 100f;
    }

    /// <summary>The opening is over, whoever says so first; the home screen comes once.</summary>
    public void OnAnimationCompletes()
    {
        if (isCallCompletedVideo) return;
        // Set before the closing starts, since the show's end and the full bar may both call this.
        isCallCompletedVideo = true;
        Run(Start_1());
    }

    private IEnumerator<Wait> Start_1()
    {
        Curtain.Active = true;
        objIntro_Video_Friends.FadeAway(SecondsToClose);
        yield return SecondsToClose;
        // Behind the closed curtain the opening vanishes; the home screen must leave this object
        // before it is destroyed below.
        foreach (var part in Node.Children) part.Active = part == Curtain;
        home.Show();
        Curtain.Play("Open");
        yield return SecondsToOpen;
        Node.Destroy();
    }
}
