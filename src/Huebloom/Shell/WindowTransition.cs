using System.Numerics;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Lets a popup slide in from above while what lies behind it grows dark, and takes it away again.</summary>
public sealed class WindowTransition : Component
{
    [Part(Optional = true)] public Node? WindowContent;
    [Part(Optional = true)] public Graphic? imgBlackBG;
    public bool doAnimateOnSpawn = true;
    public bool doAnimateOnDespawn;
    public bool doShowOpacityOnSpawn = true;
    public bool doShowOpacityOnDespawn = true;
    public bool RemoveOnDespawn = true;
    public bool doPlayTransitionSound = true;
    [Part] public Clip? PopupSound;

    /// <summary>How long it takes to come.</summary>
    public float Seconds { get; set; } = 0.4f;

    public void OnWindowSpawn()
    {
        Node.TakesTouches = true;
        if (doPlayTransitionSound) AudioManager.Play(PopupSound);
        if (doShowOpacityOnSpawn) imgBlackBG?.FadeTo(0.75f, 0.4f);
        if (!doAnimateOnSpawn || WindowContent == null) return;
        WindowContent.Position = new Vector2(0, 700);
        WindowContent.LocalMoveYTo(0, Seconds);
    }

    public void OnWindowDespawn()
    {
        if (doShowOpacityOnDespawn) imgBlackBG?.FadeTo(0, 0.4f);
        if (doAnimateOnDespawn && WindowContent != null)
        {
            LetGo();
            WindowContent.LocalMoveYTo(700, 0.5f).WhenDone(Remove);
        }
        else Remove();
    }

    // A window on its way out is only a picture: it hears nothing, and what it was about to do is off.
    private void LetGo()
    {
        Node.TakesTouches = false;
        if (World.Selection.Current?.Node.IsIn(Node) == true) World.Selection.Clear();
        foreach (var component in Node.Components)
        {
            component.CancelAllCalls();
            component.StopAllTasks();
        }
    }

    private void Remove()
    {
        if (RemoveOnDespawn) Node.Destroy();
        else Node.Active = false;
    }
}
