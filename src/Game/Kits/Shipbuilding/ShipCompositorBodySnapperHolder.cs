namespace Marrowvale.Game.Kits;

/// <summary>A ship's slot for its hull, which calls the station's clutches whenever the hull changes.</summary>
public class ShipCompositorBodySnapperHolder : CompositorSnapperHolder
{
    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        CallClutches();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        CallClutches();
    }

    private void CallClutches() =>
        (GetParentObject()?.Get<Snapper>()?.GetSnapperHolder() as ShipConstructorSH)?.SyncClutchesToShip(
            editing: true,
            fast: false
        );
}
