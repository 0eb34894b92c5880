namespace Marrowvale.Game.Kits;

/// <summary>A ship's ghost that has lost its slot.</summary>
public class ShipCompositorFadeAndDestroyPlacementModel : DragonCompositorFadeAndDestroyPlacementModel
{
    public override void FixedUpdate()
    {
        Run<ShipCompositionTemplatePartMaterial>(static outline => outline.SetVisible(false));
        base.FixedUpdate();
    }
}
