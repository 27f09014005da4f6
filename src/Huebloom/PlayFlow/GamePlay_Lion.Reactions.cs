using Huebloom.Engine;

namespace Huebloom;

// What games and reward screens ask him for.
public sealed partial class GamePlay_Lion
{
    /// <summary>Goes on through all games, so that a child sees each of the three.</summary>
    private static readonly Shared<int> WrongAnim = new(0);

    private int tracingcount;
    private bool isWooahhooNext;

    /// <summary>A wrong move: shakes his head, wags a finger or waves it off, in turn.</summary>
    public void WrongAnimationCall()
    {
        string[] ways = ["Saying_No", "Saying_No_1", "Saying_No_2"];
        Play(ways[WrongAnim], State.Normal);
        WrongAnim.Value = (WrongAnim + 1) % ways.Length;
        Sound(NoSound);
        IdelCount = 0;
    }

    /// <summary>A right move: claps or dances a step.</summary>
    public void MotivateAnimation(int count)
    {
        if (MotivationAnimRunning) return;
        if (count % 2 == 0) Play("Dance_Step");
        else Clap();
        MotivationAnimRunning = true;
        IdelCount = 0;
    }

    /// <summary>Every second right move is cheered.</summary>
    public void NewMotivationAnimation(int count)
    {
        if (MotivationAnimRunning) return;
        if (count % 2 == 0)
        {
            Play("Pk_Yeahh");
            Sound(isWooahhooNext ? Wooahhoo : Whoooo);
            isWooahhooNext = !isWooahhooNext;
        }
        MotivationAnimRunning = true;
    }

    public void LionAnimationForCreatePair(int matchCount)
    {
        AnimState = State.Normal;
        if (matchCount == 1) Clap();
        else if (matchCount == 2) Play("Dance_Step");
    }

    public IEnumerator<Wait> Tracing()
    {
        if (MotivationAnimRunning) yield break;
        MotivationAnimRunning = true;
        yield return Wait.Frame;
        if (tracingcount++ % 2 == 0) Clap(0.1f);
        else Play("Dance_Step");
    }

    /// <summary>The level is done: jumps, blows his whistle and dances until something else comes.</summary>
    public void HappyJump()
    {
        GoHome();
        Play("Happy_Jumping", State.Complete);
        Sound(JumpSound);
        IdelCount = DanceLoop = 0;
    }

    public void HappyJumpForNewMode()
    {
        Play("Pk_Jump_Straight_Step_1", State.Complete);
        IdelCount = DanceLoop = JumpCount = 0;
    }

    public void LionAnimationForBalloonMode()
    {
        GoHome();
        Play("Dance_Loop", State.Complete);
    }

    /// <summary>A stamp was printed: claps, then dances.</summary>
    public void StickerCollect()
    {
        GoHome();
        Clap();
        AnimState = State.StickerCollect;
    }

    /// <summary>A sticker was placed: claps once.</summary>
    public void StickeCollect() => Clap(0.1f);

    /// <summary>A toy was won or a shape traced: blows his whistle, then dances.</summary>
    public void GiftCollect()
    {
        GoHome();
        DanceLoop = 0;
        Play("Blowing_Whistle", State.GiftCollect);
        Sound(WhistleSound, 0.44f);
    }

    /// <summary>Ends his dance as a reward screen begins.</summary>
    public void IdleForSTICKERandGIFT()
    {
        Node.Order = BesideBoard;
        Play("Dance_Reverse");
        CallLater(Idle, 0.285f);
    }

    public IEnumerator<Wait> DanceReverse()
    {
        Play("Dance_Reverse", State.Complete);
        yield return 0.4f;
        Play("Idle");
    }

    public IEnumerator<Wait> GoodJobAnimation()
    {
        GoHome();
        Play("Dance_Reverse", State.Complete);
        yield return 0.6f;
        Play("Showing_Alphabets");
        Narrator.Say("Good Job");
        yield return 1.85f;
        Play("Dance_Pose");
        yield return 0.33f;
        DanceLoop = 0;
        Play("Dance_Loop");
    }

    /// <summary>Points at the board.</summary>
    public IEnumerator<Wait> ShowingAlphabats(float time)
    {
        if (time > 0) yield return time;
        if (IsPlacedByGame) Idle();
        else Play("Showing_Alphabets", State.Normal);
    }

    public IEnumerator<Wait> PipkinHi(float time)
    {
        if (time > 0) yield return time;
        Play("Front_Hi", State.Normal);
        Sound(Lion_Hi);
    }

    public IEnumerator<Wait> ShowingAlphabetsFillTheColorMode(float time) => Ask("Fill_The_Color/Pk_N_Fill_In_The_Color", time);

    public IEnumerator<Wait> ShowingmemoryMatchColor(float time) =>
        Ask(ConstantData.GetCurrentLocal == "EN" ? "Memory_match/Vocal/Pk_N_Find_the_same_color" : "Showing_Alphabets", time);

    private IEnumerator<Wait> Ask(string animation, float time)
    {
        if (time > 0) yield return time;
        Play(animation, State.Normal);
        LionSkeletonAnimation.Player.Queue("Idle");
    }

    private void Clap(float soundAfter = 0)
    {
        Play("Clapping");
        Sound(ClapSound, soundAfter);
    }
}
