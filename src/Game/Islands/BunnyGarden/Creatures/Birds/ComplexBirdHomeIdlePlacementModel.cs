/*
 * Keeps a bird inside its nest box for 15 to 25 seconds and then sends it to PostDrag. Construct
 * hangs it in the box and starts the timer, FixedUpdate runs the timer down, and Destruct makes
 * the bird reachable again. Both ways out carry NesterBirdHomeIdleOutParams.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The bird has just come out of its nest box.</summary>
public class NesterBirdHomeIdleOutParams : PlacementModelBaseParams;

/// <summary>A bird rests in its nest box for a while, out of reach.</summary>
public class ComplexBirdHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    private float m_Time;

    public override void Construct()
    {
        // A bird without a box skips the rest and leaves straight away.
        if (m_Parent.Get<NesterSlave>()?.GetMaster() is not { } box)
        {
            InstantFinalization();
            return;
        }
        this.SetReachable(false);
        this.Animate(AnimalSteps.IdleClip);
        // Must precede the tween, whose goal of local zero is meant relative to the box's inside
        // node.
        GetTransform().SetParent(box.GetHomeInsideTransform());
        this.Face(right: false);
        TweenPose(FreshTween().LocalPosition(Vec3.Zero, StandardSnapPlacementModel.Seconds), Vec3.Zero, Vec3.One);
        m_Time = Rng.Range(15f, 25f);
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag, "", new NesterBirdHomeIdleOutParams());
        }
    }

    public override void InstantFinalization() =>
        this.FinalizeAs(PlacementStates.PostDrag, new NesterBirdHomeIdleOutParams());

    public override void Destruct()
    {
        base.Destruct();
        this.SetReachable(true);
        SetProcessing(false);
        this.Animate(AnimalSteps.RunClip);
    }
}
