namespace Marrowvale.Game.Foundation;

/// <summary>A soft-edged polygon whose gradient runs from one node to another, in any direction.</summary>
public class GradientColorPolygonAntialiased : ColorPolygonAntialiased
{
    public Node? m_From;
    public Node? m_To;

    public override Rgba GetColor(Vec3 position) =>
        m_From == null || m_To == null
            ? FirstColor
            : Blend(
                MeshShapes.Along(
                    position,
                    m_From.Position,
                    m_To.Position,
                    (m_To.Position - m_From.Position).LengthSquared
                )
            );
}
