using Huebloom.Engine;

namespace Huebloom;

/// <summary>Dabbet's voice at home, wherever she appears.</summary>
public abstract class HomeRabbit : HomeFriend
{
    [Part(".")] public Skeleton RabbitSkeletonAnimation = null!;
    [Part] public Clip? Rabbit_Hi;
    [Part] public Clip? Rabbit_Laugh;

    protected override Skeleton Body => RabbitSkeletonAnimation;

    protected override string[] Answers => ["Intro", "Entry"];

    protected override void OnMoment(string name)
    {
        if (name == "Rabbit_Lipsing") Say(Rabbit_Hi);
        else if (name == "Rabbit_Smiling") Say(Rabbit_Laugh);
    }
}
