namespace Marrowvale.Game.Foundation;

/// <summary>A polygon that runs from its first colour at the height of one node down to its second at that of another.</summary>
public class GradientColorPolygon : ColorPolygon
{
    public Node? m_From;
    public Node? m_To;

    public override Rgba GetColor(Vec3 position)
    {
        if (m_From == null || m_To == null)
        {
            return Rgba.White;
        }
        var top = m_From.Position.Y;
        var bottom = m_To.Position.Y;
        return Blend(top > bottom ? Maths.InverseLerp(top, bottom, position.Y) : 1);
    }
}
