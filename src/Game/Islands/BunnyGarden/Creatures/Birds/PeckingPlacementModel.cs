namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bird drops to the ground under it, and pecks there until its meal is over.</summary>
public abstract class PeckingPlacementModel : StandardGravityPlacementModel
{
    private float m_Time;

    protected abstract float MealSeconds { get; }

    protected abstract string NextState { get; }

    public override void Construct()
    {
        base.Construct();
        this.Animate(ChickSteps.EatClip);
        m_Time = MealSeconds;
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        m_Time -= Clock.PhysicsDelta;
        if (m_Time <= 0)
        {
            InstantFinalization();
        }
    }

    public override void InstantFinalization()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(NextState);
    }
}
