using Huebloom.Engine;

namespace Huebloom;

// What comes after what. An animation that is not listed here for his state ends in its last pose.
public sealed partial class GamePlay_Lion
{
    private const int IdlesBeforeCheer = 5, Jumps = 2, Rides = 2;

    private int IdelCount, DanceLoop, JumpCount, SketingCount, LionMotivationCount;

    private void GoOnAfter(string ended)
    {
        MotivationAnimRunning = false;
        switch (AnimState, ended)
        {
            // Beside the board.
            case (State.Normal, "Showing_Alphabets" or "Front_Hi"): Idle(); break;
            case (State.Normal, "Saying_No" or "Saying_No_1" or "Saying_No_2" or "Blowing_Whistle" or "Happy_Jumping"): Play("Idle"); break;
            case (State.Normal, "Dance_Step" or "Pk_Yeahh" or "Clapping"): Play("Idle"); break;
            case (State.Normal, "Idle") when userIntract: userIntract = false; IdelCount = 0; Play("Idle"); break;
            case (State.Normal, "Idle") when IdelCount < IdlesBeforeCheer: IdelCount++; Play("Idle"); break;
            case (State.Normal, "Idle"): Play("Idle_EB"); break;
            case (State.Normal, "Idle_EB" or "Idle_New") when userIntract: Idle(); break;
            case (State.Normal, "Idle_EB"): Play("Idle_New"); break;
            case (State.Normal, "Idle_New"): LionMotivation(); break;

            // A level is done.
            case (State.Complete, "Happy_Jumping"): Play("Blowing_Whistle"); Sound(WhistleSound, 0.44f); break;
            case (State.Complete, "Pk_Jump_Straight_Step_1"): Play("Pk_Jump_Straight"); Sound(JumpSound); break;
            case (State.Complete, "Pk_Jump_Straight") when JumpCount < Jumps: Play(ended); Sound(++JumpCount == 1 ? Wooahhoo : Whoooo); break;
            case (State.Complete, "Pk_Jump_Straight"): Play("Pk_Dance_Finger_Up"); break;
            case (State.Complete, "Pk_Dance_Finger_Up" or "Pk_Dance_Finger_Up_EB"): DanceOn("Pk_Dance_Finger_Up", ended, 3); break;
            case (State.Complete, "Dance_Pose" or "Dance_Loop" or "Dance_Loop_EB"): DanceOn("Dance_Loop", ended, 3); break;

            // A reward was won.
            case (State.StickerCollect, "Clapping"): DanceLoop = 0; Play("Dance_Pose", State.GiftCollect); break;
            case (State.Complete or State.GiftCollect, "Blowing_Whistle"): Play("Dance_Pose"); break;
            case (State.GiftCollect, "Dance_Pose" or "Dance_Loop" or "Dance_Loop_EB"): DanceOn("Dance_Loop", ended, 2); break;

            // The shows while one board goes and the next one comes.
            case (State.Transacrion, "Fan_On_Head_Step_1"): Play("Fan_On_Head_Step_2"); Sound(VoiceWhileHelicopter, 0.12f); break;
            case (State.Transacrion, "Fan_On_Head_Step_2"): Play("Fan_On_Head_Step_3"); Sound(FanInOutSound); break;
            case (State.Transacrion, "Skateboard_1"): SketingCount = 1; Play("Skateboard_2"); Sound(SkateBoardSound); break;
            case (State.Transacrion, "Skateboard_2") when SketingCount < Rides: SketingCount++; Play("Skateboard_2"); break;
            case (State.Transacrion, "Skateboard_2"): Play("Skateboard_3"); break;
            case (State.Transacrion, "Fan_On_Head_Step_3" or "Running_Animation" or "Skateboard_3"): Idle(); break;
        }
    }

    // Round after round until something else comes, with a blink after a few of them.
    private void DanceOn(string dance, string ended, int rounds)
    {
        if (ended.EndsWith("_EB")) DanceLoop = 0;
        else if (DanceLoop < rounds) DanceLoop++;
        else dance += "_EB";
        Play(dance);
    }

    // The child has been waiting for long.
    private void LionMotivation()
    {
        IdelCount = 0;
        Run(ShowingAlphabats(0));
        LionMotivationCount++;
        if (!AudioManager.Instance.IsAudioSoundPlaying()) Narrator.Praise(LionMotivationCount % 2 == 1 ? "I believe in you" : "You Can Do It");
    }
}
