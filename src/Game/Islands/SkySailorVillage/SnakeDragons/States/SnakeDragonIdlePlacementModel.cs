namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon looks about between two actions, and holds still while it is fed.</summary>
public class SnakeDragonIdlePlacementModel : SnakeDragonAnimationPlacementModelBase
{
    public const string Clip = "Idle1";

    private bool m_Pause;

    public override void Construct()
    {
        StartAnimation(Clip, SlowFade);
        SetLongTime(Rng.Range(3f, 6f));
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        var pause = Dragon.GetEater().IsBusy() || Dragon.GetDrinker().IsBusy();
        if (pause != m_Pause && !m_Destructed)
        {
            m_Pause = pause;
            Dragon.GetAnimation().SetSpeed(pause ? 0 : 1);
        }
    }
}
