namespace Marrowvale.Game.Kits;

/// <summary>Opens the snowman station.</summary>
public class SnowmanCompositorButton : DragonHouseComposeButton
{
    public SnapperHolder? m_Holder;
}
