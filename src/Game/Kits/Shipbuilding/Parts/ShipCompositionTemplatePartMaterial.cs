namespace Marrowvale.Game.Kits;

/// <summary>The fading outline of a ghost in the ship kit.</summary>
public class ShipCompositionTemplatePartMaterial : GhostOutline
{
    public bool IsBody() => Get<ShipObjectType>()?.m_Type == ShipViewType.Body;
}
