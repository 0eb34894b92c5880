/*
 * Tints its sprites from the shared colour tables on the first frame; a press clicks and hands
 * m_Index to the row, which moves the ring and tells the station.
 */
namespace Marrowvale.Game.Props;

/// <summary>One colour swatch of a station.</summary>
public class CompositorColor : InteractableObject
{
    public CompositorObjectColorContainerType m_Type;
    public int m_Index;
    public CompositorColorRootBase m_Root = null!;

    public override void OnFirstFrame() => Show(DragonHouseManager.Instance.GetColor(m_Type, m_Index));

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlayStationClick();
        m_Root.SetColorIndexFromActionDown(m_Index);
    }

    public int GetIndex() => m_Index;

    public Vec3 GetPosition() => Node.Position;

    protected void Show(Rgba colour) => RunChilds<SpriteView>(sprite => sprite.Tint = colour);
}
