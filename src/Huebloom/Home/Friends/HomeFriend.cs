using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>What the friends at home share: each animation leads to the next, a touch is felt and answered, and they are heard only while home is in front.</summary>
public abstract class HomeFriend : Component
{
    private const string Wobble = "wobble";
    private int answered;

    protected abstract Skeleton Body { get; }

    /// <summary>What a friend who is touched does, in turn.</summary>
    protected abstract string[] Answers { get; }

    protected override void OnStart()
    {
        Body.Player.Completed += playing => AfterAnimation(playing.Name);
        Body.Player.Reached += (_, moment) => OnMoment(moment);
    }

    /// <summary>An animation has ended: the place to begin the next one.</summary>
    protected abstract void AfterAnimation(string ended);

    /// <summary>An animation has come to a word, a laugh or a drop of paint.</summary>
    protected abstract void OnMoment(string name);

    protected void Play(string animation)
    {
        Body.Player.Clear();
        Body.Player.Set(animation);
    }

    protected static void Say(Clip? clip, SoundType on = SoundType.sfx)
    {
        if (MainScreen.IsInFront) AudioManager.Instance.PlayClip(clip, 0, on);
    }

    /// <summary>Every touch is felt; a friend who is just answering goes on.</summary>
    protected void OnTouched()
    {
        if (!InputController.canInput) return;
        World.Tweens.Stop(Node, Wobble, complete: true);
        Node.PunchScale(Node.Scale * new Vector2(0.06f, -0.06f), 0.45f, 3).Named(Wobble);
        if (Body.Player.Current is { Ended: false } playing && Answers.Contains(playing.Name)) return;
        Answer(Answers[answered++ % Answers.Length]);
    }

    protected virtual void Answer(string animation) => Play(animation);
}
