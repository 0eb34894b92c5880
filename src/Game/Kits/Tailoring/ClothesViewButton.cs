namespace Marrowvale.Game.Kits;

/// <summary>The tab that shows one kind of garment.</summary>
public class ClothesViewButton : CompositorViewButton
{
    public ClothesViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
