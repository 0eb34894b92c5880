namespace Marrowvale.Content.Bathing;

/// <summary>A seat in water, in which the bather goes on eating, and out of which they come dripping.</summary>
internal sealed class BathSeat : WaterLevelSnapperHolder
{
    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var bather in GetSnappedSnappers().OfType<Snapper>())
        {
            bather.Node.LetEat(true, SkirtKey);
        }
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        // The mouth's body was switched off together with the skirt's.
        snapper.Node.LetEat(true, SkirtKey);
        GetParentObject()?.Get<BathWater>()?.MakeWay();
        Array.ForEach(
            snapper.GetAllBelow<HangingMount>(),
            pail => pail.m_MountTriggerParent.OrNull()?.UnMountForced(pail)
        );
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<WetEffect>(wet => wet.Set());
    }
}
