using Huebloom.Engine;

namespace Huebloom;

/// <summary>
/// Pipkin with his trolley. What he does one after another is told in content/moves/routines-shop.tsv; here stands what he does
/// on which occasion, and what he says to it.
/// </summary>
public sealed class ShopPipkin : Component
{
    private const string Glad = "Laugh ? Yeah ? Clap ? Shoping_mode/Pk_N_Thumbs_Up ? Shoping_mode/Pk_N_Yes ? Wow";

    // Noises that some toys make are the same everywhere; words he has in English only.
    private static readonly Dictionary<string, string> Noises = new()
    {
        ["Toy 13"] = "Vroom ? Beep", ["Toy 14"] = "Vroom ? Beep", ["Toy 20"] = "Vroom ? Beep", ["Toy 2"] = "Quack", ["Toy 11"] = "Whoosh", ["Toy 9"] = "Choo choo",
    };

    private static readonly Dictionary<string, string> Words = new() { ["Toy 7"] = "Cuddle", ["Toy 17"] = "Splash" };

    private static readonly Dictionary<ShopingCartCategory, string> GladOf = new()
    {
        [ShopingCartCategory.Fruits] = "Healthy ? Energy ? Love ? Laugh ? Yeah", [ShopingCartCategory.Toys] = "Hug ? Fun ? So many toys ? Yeah ? Shoping_mode/Pk_N_Thumbs_Up",
        [ShopingCartCategory.Vegetables] = "Veggies ? Veggie energy ? Veggie love",
    };

    private static readonly Dictionary<ShopingCartCategory, string> Questions = new()
    {
        [ShopingCartCategory.Fruits] = "Can you help me find some fruits", [ShopingCartCategory.Toys] = "Can you help me find some toys",
        [ShopingCartCategory.Vegetables] = "Can you help me find some veggies", [ShopingCartCategory.Food] = "Can you help me find some Food",
        [ShopingCartCategory.Chocolates] = "instuctionSound",
    };

    [Part("Pipkin")] private Skeleton pipkin = null!;
    [Part("Trolley")] private Node trolley = null!;
    [Part("Rolling")] private AudioSource rolling = null!;
    private bool isPlayTouchSpineAnim = true, isPlayCorrectSpineAnim = true;

    private SuperMarketMode Game => Node.GetAbove<SuperMarketMode>()!;

    /// <summary>Left of the picture, where he asks, and right of it.</summary>
    public float trollyPosLeft { get; set; }
    public float trollyStopPos { get; set; }
    public float trollyPosRight { get; set; }

    protected override void OnCreate()
    {
        pipkin.Player.Reached += (_, cue) => OnCue(cue);
        Node.X = Outside(trollyPosLeft);
    }

    private void OnCue(string cue)
    {
        if (cue == "Wish") Narrator.Say(Game.Wish);
        else if (cue == "Wish again") Narrator.Remind(Game.Wish);
        else if (cue.StartsWith("Noise ", StringComparison.Ordinal)) Narrator.Say(World.Clips.For(nameof(ShopPipkin), cue[6..]));
        else if (cue.StartsWith("Say ", StringComparison.Ordinal)) Narrator.Say(cue[4..]);
        else AudioManager.Play(World.Clips.Find(cue));
    }

    /// <summary>Comes in from the left with his trolley.</summary>
    public IEnumerator<Wait> Enter()
    {
        Node.X = Outside(trollyPosLeft);
        Roll(true);
        pipkin.Do("Walk");
        yield return Node.MoveXTo(trollyStopPos - 30, 3.73f).Ease(Ease.Linear);
        pipkin.Do("Stop");
        yield return Node.MoveXTo(trollyStopPos, 0.5f).Ease(Ease.OutQuad);
        Roll(false);
    }

    public IEnumerator<Wait> Ask(ShopingCartCategory department)
    {
        if (!LocaleManager.IsEnglish) yield break;
        pipkin.Do("Ask");
        yield return Narrator.Say(Questions[department]);
    }

    /// <summary>Points at his thought and names it.</summary>
    public void PointAtWish() => pipkin.Do("Wish");

    /// <summary>Goes on to the next department.</summary>
    public IEnumerator<Wait> Exit()
    {
        yield return pipkin.Do("Start");
        Roll(true);
        pipkin.Do("Walk");
        yield return Node.MoveXTo(Outside(trollyPosRight), 6).Ease(Ease.Linear);
        Roll(false);
    }

    /// <summary>Every other time he looks what the child takes.</summary>
    public void LookAtTaken()
    {
        if (isPlayTouchSpineAnim) pipkin.Do("Look");
        isPlayTouchSpineAnim = !isPlayTouchSpineAnim;
    }

    public void SayNo() => pipkin.Do(LocaleManager.IsEnglish ? "No" : "Shake head");

    /// <summary>Is glad of the right thing: always where he has something to say to it or must, else every other time.</summary>
    public IEnumerator<Wait> Rejoice(string value, ShopingCartCategory department, bool must)
    {
        string? own = Noises.GetValueOrDefault(value) ?? (LocaleManager.IsEnglish ? Words.GetValueOrDefault(value) : null);
        bool isGlad = own != null || must || isPlayCorrectSpineAnim;
        isPlayCorrectSpineAnim = !isGlad;
        if (isGlad) yield return pipkin.Do(own ?? (LocaleManager.IsEnglish ? GladOf.GetValueOrDefault(department) : null) ?? Glad);
    }

    private void Roll(bool on)
    {
        trolley.Get<Animator>()!.Speed = on ? 1 : 0;
        rolling.Enabled = on && AudioManager.Instance.SoundStatus;
    }

    // Outside whatever the window's width.
    private static float Outside(float place) => place * World.Root.Size.X / World.Root.Size.Y / (Canvas.Width / Canvas.Height);
}
