using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

// The fun after five fish: each of the strange ones has its own joke with Pipkin, and five of them make a new question.
public sealed partial class FishingMode_GamePlay
{
    private const float Surface = 84, BackUnderBoat = 42;

    private IEnumerator<Wait> StartFun()
    {
        yield return 0.6f;
        (isFunLevel, localQuestionCount, RightAnswer) = (true, 0, "");
        CollectdlettersObject.FadeTo(0, 0.5f);
        Popup_Question.Play("Close");
        progress = Template.Create("Prefabs/GameplayPrefab/Fishing/Progress", Node)!.Get<FishingProgress>()!;
        CanCatch = true;
    }

    private IEnumerator<Wait> OnFunLevelCompleted()
    {
        isFunLevel = false;
        FishPanel.EndFun();
        ParticleSpawner.Spawn("board_particles", Node);
        Lion.Do("Fish/Pk_N_Right");
        Play(happy.Draw());
        yield return Run(progress.Finish(BB_Aquarium));
        Run(SetCurrentQuestion());
    }

    private IEnumerator<Wait> OnSpecialFishClick(FishController fish) => fish.fishType switch
    {
        FishType.Electric => Shock(fish),
        FishType.Crab => Cut(fish),
        FishType.Puffer => Spit(fish),
        FishType.Whale => Push(fish),
        _ => Greet(fish),
    };

    // The current runs up the line as long as the octopus holds it.
    private IEnumerator<Wait> Shock(FishController fish)
    {
        Lion.Do("Fish/Pk_N_Electric_Shock");
        yield return Rod.CastTo(fish.Node, 0.3f);
        var current = ParticleSpawner.Spawn("fish_current", Boat.Parent!);
        current.ScreenPosition = Lion.Node.Centre;
        Play(Electricity);
        var tingle = ParticleSpawner.Spawn("fish_current", fish.Node);
        fish.Figure?.Player.Set("octopus-zap", loop: true);
        yield return 2.9f;
        fish.Figure?.Player.Set("octopus-swim", loop: true);
        ParticleSpawner.ParticlePool.Despawn(current);
        ParticleSpawner.ParticlePool.Despawn(tingle);
        fish.SwimOn(6);
        yield return Rod.Reel(0.8f);
    }

    // It is lifted nearly up to the boat, and then it cuts the line.
    private IEnumerator<Wait> Cut(FishController fish)
    {
        float ground = fish.Node.Y;
        Lion.Do("Fish/Pk_N_Crab");
        yield return Rod.CastTo(fish.Node, 0.3f);
        Hang(fish);
        yield return Rod.Reel(0.8f, until: 0.3f);
        fish.Figure?.Player.Set("Cut");
        yield return 0.25f;
        Play(CrabCut);
        fish.Node.SetParent(FishPanel.Node, keepScreenPlace: true);
        Rod.Reel(0.3f);
        yield return fish.Node.MoveYTo(ground, 0.5f).Ease(Ease.InQuad);
        Walk(fish);
        Lion.Do("Fish/Pk_N_Laugh");
        fish.SwimOn(12);
        yield return 0.8f;
    }

    private static void Walk(FishController fish) => fish.Figure?.Player.Set("Idle", loop: true);

    // It swells, is pulled up, jumps off the hook and spits a jet of water into Pipkin's face.
    private IEnumerator<Wait> Spit(FishController fish)
    {
        float depth = fish.Node.Y;
        fish.Figure?.Player.Set("Fire");
        Play(PufferChange);
        Lion.Do("Fish/Pk_N_Collect_Right_P");
        yield return Rod.CastTo(fish.Node, 0.63f);
        Hang(fish);
        Reel(true);
        yield return Rod.Reel(0.9f);
        Reel(false);
        fish.Node.SetParent(FishPanel.Node, keepScreenPlace: true);
        fish.Node.Scale = Vector2.One;
        Splash(fish);
        yield return fish.Node.ScreenMoveTo(BeforeHisFace.ScreenPosition, 0.35f).Ease(Ease.OutBack);
        fish.Figure?.Player.Set("splash");
        yield return 0.3f;
        Play(PufferThrow);
        ParticleSpawner.Spawn("fish_jet", fish.Node);
        Lion.Do("Fish/Pk_N_Water_Face");
        yield return 1.1f;
        yield return fish.Node.MoveYTo(Surface, 0.3f).Ease(Ease.InQuad);
        Splash(fish);
        Walk(fish);
        fish.Node.Scale = new Vector2(fish.Facing, 1);
        yield return fish.Node.MoveYTo(depth, 0.5f).Ease(Ease.OutQuad);
        fish.SwimOn(8);
    }

    // It comes up under the boat, and the boat dances on its back.
    private IEnumerator<Wait> Push(FishController fish)
    {
        float depth = fish.Node.Y;
        Play(WhaleTouch);
        fish.Stop();
        fish.Node.ScreenMoveTo(Boat.ScreenPosition - new Vector2(0, BackUnderBoat), 0.7f).Ease(Ease.OutBack);
        yield return Rod.CastTo(fish.Node, 0.3f);
        Lion.Do("Fish/Pk_N_BigFish_Push");
        yield return 2.8f;
        yield return fish.Node.MoveYTo(depth, 0.6f);
        fish.SwimOn(8);
        yield return Rod.Reel(0.8f);
    }

    private void BoatPushAnim()
    {
        Play(BigFish_Push);
        Boat.Play("Push");
        ParticleSpawner.Spawn("fish_splash", Boat).Position = new Vector2(90, -30);
    }

    // It needs no hook: the child goes on while it plays.
    private IEnumerator<Wait> Greet(FishController dolphin)
    {
        Run(Dance(dolphin));
        yield return 1.5f;
    }

    // Up to the light, one of four things that dolphins like to do, and down again; Pipkin joins in.
    private IEnumerator<Wait> Dance(FishController fish)
    {
        float depth = fish.Node.Y;
        string way = WayToPlay(fish);
        fish.Stop();
        fish.Figure!.Player.Reached += (_, cue) => OnDolphin(fish, cue);
        Play(JumphappyClips.Pick());
        yield return fish.Node.MoveTo(new Vector2(fish.Node.X - 50 * fish.Facing, Surface), 0.4f);
        Lion.Do(way == "Dance" ? "Dance with dolphin" : "Fish/Pk_N_Dolphin_Jump");
        if (NeedsRoom(way)) fish.Node.MoveXTo(fish.Node.X - 260 * fish.Facing, 1.2f).Ease(Ease.Linear);
        yield return fish.Figure.Do(way);
        yield return fish.Node.MoveYTo(depth, 0.5f);
        fish.SwimOn(12);
    }

    private static bool NeedsRoom(string way) => way is "Leap" or "Roll";

    // Before the side of the picture it plays where it is.
    private string WayToPlay(FishController fish)
    {
        string[] ways = fish.Node.X * fish.Facing > -60 ? ["Leap", "Dance", "Roll", "Somersault"] : ["Dance", "Somersault"];
        return ways.Pick();
    }

    private void OnDolphin(FishController fish, string cue)
    {
        Play(cue == "Out" ? JumpUP : JumpDown);
        Splash(fish);
    }

    private static void Splash(FishController fish) => ParticleSpawner.Spawn("fish_splash", fish.Node.Parent!).Position = new Vector2(fish.Node.X, Surface);
}
