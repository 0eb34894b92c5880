/*
 * Measures the horizontal span of the markers afresh for each body query, while ground queries get
 * the base class's values.
 */
namespace Marrowvale.Game.Objects;

/// <summary>The underside of a thing that changes shape, measured from marker nodes whenever it is asked for.</summary>
public class DynamicObjectBottom : ObjectBottom
{
    public Node[] m_Transforms = [];
    public float m_Border;

    public void SetTransforms(Node[] transforms) => m_Transforms = transforms;

    public override Vec3 GetOffset(ObjectBottomType type)
    {
        if (type != ObjectBottomType.Body)
        {
            return base.GetOffset(type);
        }

        var (left, right) = Measure();
        return new Vec3((left + right) / 2, m_Center.Y, 0);
    }

    public override float GetWidth(ObjectBottomType type)
    {
        if (type != ObjectBottomType.Body)
        {
            return base.GetWidth(type);
        }

        var (left, right) = Measure();
        return right - left;
    }

    private (float Left, float Right) Measure()
    {
        // The 0 stands for the node itself, so Min and Max work even without markers.
        float[] reach = [0, .. m_Transforms.Select(marker => marker.Position.X - Node.Position.X)];
        // Markers at -1 and 3 with a border of 0.5 give -1.5 and 3.5, hence offset 1 and width 5.
        return (reach.Min() - m_Border, reach.Max() + m_Border);
    }
}
