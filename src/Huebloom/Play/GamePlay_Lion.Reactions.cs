using Huebloom.Engine;

namespace Huebloom;

// What games and reward screens ask him for. Each begins by itself, and can be waited for where it takes its time.
public sealed partial class GamePlay_Lion
{
    private int tracingcount;

    /// <summary>A wrong move: shakes his head, wags a finger or waves it off, in turn.</summary>
    public void WrongAnimationCall()
    {
        Do("Say no");
        Game?.CountMiss();
    }

    /// <summary>He was touched. While he speaks, shows or dances he has no time for that.</summary>
    public void Tickle()
    {
        if (LionSkeletonAnimation.Routines.Current == "Idle" && !Narrator.IsTeaching) Do("Tickled");
    }

    /// <summary>A right move: claps or dances a step.</summary>
    public void MotivateAnimation(int count) => Praise(count % 2 == 0 ? "Dance_Step" : "Clap");

    /// <summary>Every second right move is cheered.</summary>
    public void NewMotivationAnimation(int count)
    {
        if (count % 2 == 0) Praise("Cheer");
        else MotivationAnimRunning = true;
    }

    /// <summary>Dances a step, claps and cheers in turn.</summary>
    /// <param name="count">Right things so far.</param>
    public void PraiseInTurn(int count)
    {
        if (count % 3 == 2) NewMotivationAnimation(0);
        else MotivateAnimation(count % 3);
    }

    public void LionAnimationForCreatePair(int matchCount)
    {
        if (matchCount == 1) Do("Clap");
        else if (matchCount == 2) Do("Dance_Step");
    }

    /// <summary>A line is traced.</summary>
    public void Tracing()
    {
        if (!MotivationAnimRunning) Praise(tracingcount++ % 2 == 0 ? "Clap" : "Dance_Step");
    }

    private void Praise(string routine)
    {
        if (MotivationAnimRunning) return;
        Do(routine);
        MotivationAnimRunning = true;
    }

    /// <summary>The level is done: jumps, blows his whistle and dances until something else comes.</summary>
    public void HappyJump() => DoAtHome("Level done");

    public void HappyJumpForNewMode() => Do("Balloon level done");

    public void LionAnimationForBalloonMode() => DoAtHome("Dance");

    /// <summary>A stamp was printed: claps, then dances.</summary>
    public void StickerCollect() => DoAtHome("Stamp printed");

    /// <summary>A sticker was placed: claps once.</summary>
    public void StickeCollect() => Do("Clap");

    /// <summary>A toy was won or a shape traced: blows his whistle, then dances.</summary>
    public void GiftCollect() => DoAtHome("Toy won");

    /// <summary>Ends his dance as a reward screen begins.</summary>
    public void IdleForSTICKERandGIFT()
    {
        Node.Order = BesideBoard;
        Do("Dance_Reverse");
    }

    public void DanceReverse() => Do("Dance_Reverse");

    public void GoodJobAnimation() => DoAtHome("Good job");

    /// <summary>Points at the board, when his show is over.</summary>
    public Wait ShowingAlphabats(float time) => Soon(time, IsPlacedByGame ? "Idle" : "Showing_Alphabets", afterShow: true);

    public Wait PipkinHi(float time) => Soon(time, "Say hi");

    public Wait ShowingAlphabetsFillTheColorMode(float time) => Soon(time, "Fill_The_Color/Pk_N_Fill_In_The_Color");

    public Wait ShowingmemoryMatchColor(float time) =>
        Soon(time, LocaleManager.IsEnglish ? "Memory_match/Vocal/Pk_N_Find_the_same_color" : "Showing_Alphabets");

    private void DoAtHome(string routine)
    {
        GoHome();
        Do(routine);
    }

    /// <summary>Ends when he begins.</summary>
    private Wait Soon(float seconds, string routine, bool afterShow = false)
    {
        return Run(Begin());

        IEnumerator<Wait> Begin()
        {
            if (seconds > 0) yield return seconds;
            if (afterShow && IsInShow) yield return Until(() => !IsInShow);
            Do(routine);
        }
    }
}
