namespace Marrowvale.Game.Kits;

/// <summary>Something on a ship's part that runs in flight and idles while the ship is held.</summary>
public class ShipCompositorAnimatorBase : AdvancedBehaviour_Old
{
    public override void OnCreate() => SetStatic(false);

    public virtual void SetStatic(bool isStatic) { }

    /// <summary>Stills a whole ship, or sets it going.</summary>
    public static void SetShipStatic(Component ship, bool isStatic)
    {
        StaticRunChilds<ShipCompositorAnimatorBase>(ship, animator => animator.SetStatic(isStatic));
        StaticRunChilds<ShipCompositorBoardAnimator>(ship, animator => animator.SetStatic(isStatic));
    }
}
