using Huebloom.Engine;

namespace Huebloom;

/// <summary>Pipkin's family or his friends in his first room: a light goes from one to the next, and whoever stands in it says hello.</summary>
public sealed class Room_Character_Anim : Component
{
    [Part] private Node _SpotLight = null!;
    [Part("Members/*")] private Skeleton[] members = [];
    [Part] public Clip? _lightFocus;

    protected override void OnEnable()
    {
        _SpotLight.Alpha = 0;
        foreach (var member in members)
        {
            NameOf(member).Scale = default;
            member.Do("Idle");
        }
    }

    private static Node NameOf(Skeleton member) => member.Node.Child("txtName") ?? Node.Nothing;

    public IEnumerator<Wait> StartLightAnimation()
    {
        yield return 0.2f;
        _SpotLight.X = members[0].Node.X;
        _SpotLight.FadeTo(1, 0.3f);
        AudioManager.Play(_lightFocus);
        foreach (var member in members)
        {
            yield return _SpotLight.MoveXTo(member.Node.X, 0.5f).Ease(Ease.OutBack);
            NameOf(member).ScaleTo(1, 0.3f).Ease(Ease.OutBack);
            yield return member.Do($"{member.Node.Name} greets");
            NameOf(member).ScaleTo(0, 0.3f);
            yield return 0.3f;
        }
        yield return _SpotLight.FadeTo(0, 0.3f);
    }
}
