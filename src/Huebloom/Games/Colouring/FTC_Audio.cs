using Huebloom.Engine;

namespace Huebloom;

/// <summary>What is heard while a child fills drawings with colour, and the button that says again which colour is asked for.</summary>
public sealed class FTC_Audio : Component
{
    private const float Away = 1000, SlideSeconds = 0.5f;

    [Part("Image Entry")] public Clip? ImageEntry;
    [Part("Color Selection")] public Clip? ColorSelection;
    [Part] public Clip? Wrong;
    [Part("Image Done")] public Clip? ImageDone;
    [Part("Level Complete Music")] public Clip? LevelCompleteMusic;
    [Part("Image Done_end")] public Clip? ImageDoneEnd;
    [Part("Confetti Blast in mode")] public Clip? ConfettiBlast;
    [Part("Confetti time Kids Cheers and Clap in Mode")] public Clip? Cheers;
    [Part("Color Bruse Sound")] private Clip[] BrushSounds = [];
    [Part(".")] private AudioSource audioSource = null!;
    [Part] private Node AudioButton = null!;
    [Part(".")] private FTC_Manager game = null!;
    private float place;

    protected override void OnCreate()
    {
        place = AudioButton.Y;
        AudioButton.Y += Away;
        AudioButton.Active = AudioManager.Instance.SoundStatus;
    }

    public static void PlayAudio(Clip? clip, float after = 0) => AudioManager.Play(clip, after);

    // While the narrator speaks there is nothing to repeat, nor when the pot is found and the button on its way out.
    private void PlayStartupSoundOnclick()
    {
        if (Narrator.IsTeaching || game.Question.Length == 0) return;
        AudioManager.Instance.PlayButtonClickSound();
        Narrator.Say(game.Question);
    }

    public void ShowSoundButton() => AudioButton.MoveYTo(place, SlideSeconds).Ease(Ease.Linear);

    public void HideSoundButton() => AudioButton.MoveYTo(place + Away, SlideSeconds).Ease(Ease.Linear);

    /// <summary>One of three sounds goes on until the brush rests.</summary>
    public void PlayRandomBrushAudio()
    {
        audioSource.Clip = BrushSounds.Pick();
        audioSource.Play();
    }

    public void StopRandomBrushAudio() => audioSource.Stop();
}
