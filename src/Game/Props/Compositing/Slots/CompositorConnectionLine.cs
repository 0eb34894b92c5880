/*
 * Draws moving dashes between a slot and the mark by which a part connects, placed anew in each
 * late frame. The snapper that spawns it calls Set whenever it refreshes the nearest slot.
 */
namespace Marrowvale.Game.Props;

/// <summary>The dashes that run from a dragged part to the slot it would go into.</summary>
public class CompositorConnectionLine : Component
{
    private const float InFront = 2;
    private const float DashesPerSecond = 4;
    private const float DashesPerUnit = 5;

    protected Node? m_HolderTransform;
    protected Node? m_SnapperTransform;

    private readonly Vec3[] m_Points = new Vec3[2];
    private LineView m_Line = null!;
    private Material m_Material = null!;
    private float m_Offset;
    private float m_Width;

    public override void OnCreate()
    {
        m_Line = Get<LineView>()!;
        m_Material = m_Line.OwnMaterial;
        // Kept apart, as each late frame overwrites the line's own width.
        m_Width = m_Line.Width;
    }

    public override void OnLateFrame()
    {
        if (m_HolderTransform == null || m_SnapperTransform == null)
        {
            Node.Destroy();
            return;
        }

        var z = m_SnapperTransform.Position.Z - InFront;
        m_Points[0] = m_HolderTransform.Position.WithZ(z);
        m_Points[1] = m_SnapperTransform.Position.WithZ(z);
        m_Line.SetPoints(m_Points);

        // Drawing goes by the depth of the node, not of the points.
        Node.Position = m_Points[1];

        var zoom = CameraControll.Instance.GetOrthoFinalScale();
        m_Offset = (m_Offset + Clock.Delta * DashesPerSecond) % 1;
        m_Material.TextureOffset = new(m_Offset, 0);
        // Length times zoom keeps the dashes one size on the screen: 2 units at zoom 0.5 give 2 *
        // 0.5 * 5 = 5 repeats, while the width doubles.
        m_Material.TextureScale = new(Vec2.Distance(m_Points[0].XY, m_Points[1].XY) * zoom * DashesPerUnit, 1);
        m_Line.Width = m_Width / zoom;
    }

    public void Set(CompositorSnapper snapper, CompositorSnapperHolder holder)
    {
        // Stays null if the part has no such mark, and the next late frame then destroys the line.
        m_SnapperTransform = snapper.FindInObjectScope(holder.GetSnapperHolderTransformName());
        m_HolderTransform = holder.Node;
    }
}
