namespace Marrowvale.Content.Bathing;

/// <summary>A seat in water, out of which the bather comes dripping.</summary>
internal sealed class BathSeat : WaterLevelSnapperHolder
{
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<WetEffect>(wet => wet.Set());
    }
}
