using Huebloom.Engine;

namespace Huebloom;

/// <summary>The face of a thing: it shows a feeling, such as "Sad" or "ToHappy", and then rests again. Its feelings are told in content/moves/animations-faces.tsv.</summary>
public sealed class Face : Component
{
    [Part(".")] private Skeleton puppet = null!;

    /// <summary>The drawing whose face this is, such as "objects/action/Face_Star".</summary>
    public string Of { set => puppet.Character = value; }

    public void Show(string feeling)
    {
        if (!Node.Shown) return;
        puppet.Player.Set(feeling);
        puppet.Player.Queue("Idle", loop: true);
    }
}
