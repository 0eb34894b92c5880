namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The rider's place on a broom, which starts up with a sound.</summary>
public class BromSnapperHolder : ScateboardSnapperHolder
{
    public Vec3 m_Displacement;
    public PhysicsBody? m_SnapperBody;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        Run<BromBehaviourModel>(broom => broom.StartFly());
    }

    public override void ForcedRelease(Snapper snapper) => ReleaseForced(snapper);
}
