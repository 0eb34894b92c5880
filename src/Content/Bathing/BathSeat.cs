namespace Marrowvale.Content.Bathing;

/// <summary>A seat in water, out of which the bather comes dripping.</summary>
internal sealed class BathSeat : WaterLevelSnapperHolder
{
    /// <summary>The bather sinks to the water line, and takes the touch shapes along.</summary>
    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.RunChilds<PhysicsBody>(body => body.Refresh());
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<WetEffect>(wet => wet.Set());
    }
}
