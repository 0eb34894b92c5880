namespace Marrowvale.Game.Kits;

/// <summary>A snowman's ghost that has lost its slot.</summary>
public class SnowmanCompositorFadeAndDestroyPlacementModel : DragonCompositorFadeAndDestroyPlacementModel
{
    public override void FixedUpdate()
    {
        Run<SnowmanCompositionTemplatePartMaterial>(static outline => outline.SetVisible(false));
        base.FixedUpdate();
    }
}
