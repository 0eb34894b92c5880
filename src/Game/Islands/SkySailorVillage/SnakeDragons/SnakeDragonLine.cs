/*
 * Copies the bones' positions into m_Input each late frame, samples a Hermite curve through them
 * into m_Result and hands that to the line renderer. GetPreEndPosition shares the buffer but
 * rereads the bones it needs, so it does not depend on an earlier Rebuild.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Draws the snake dragon's neck through its bones; the first and the last only shape the ends.</summary>
public class SnakeDragonLine : AdvancedBehaviour_Old
{
    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;
    public Node[] m_Transforms = [];
    public float m_Zet;
    public LineView m_LineRenderer = null!;
    public SnakeDragonNeckPosition? m_Head;

    private Vec3[] m_Result = [];
    private Vec3[] m_Input = [];

    public override void OnLateFrame() => Rebuild();

    public void Rebuild()
    {
        ReadControlPoints(from: 0);
        // Four bones are the least that give a stretch; 6 bones at 10 points each give 3 stretches
        // and 31 points, the extra one closing the line.
        Array.Resize(ref m_Result, m_HermitePointsCount * (m_Input.Length - 3) + 1);
        var z = m_Input[0].Z + m_Zet;
        for (var i = 0; i < m_Result.Length - 1; i++)
        {
            var (segment, step) = Math.DivRem(i, m_HermitePointsCount);
            m_Result[i] = PointAt(segment, (float)step / m_HermitePointsCount).WithZ(z);
        }

        // Set apart from the loop, since its segment index would be one past the last stretch.
        m_Result[^1] = m_Input[^2].WithZ(z);
        m_LineRenderer.UsesWorldSpace = true;
        m_LineRenderer.SetPoints(m_Result);
        m_Head.OrNull()?.Rebuild();
    }

    /// <summary>Halfway along the last stretch of the neck.</summary>
    public Vec3 GetPreEndPosition()
    {
        // With 6 bones this is 2, so only bones 2 to 5 are read.
        var segment = m_Transforms.Length - 4;
        ReadControlPoints(from: segment);
        return PointAt(segment, 0.5f);
    }

    private Vec3 PointAt(int segment, float mu) => Hermite.Hermite2D(m_Input, segment, mu, m_Tension, m_Bias);

    private void ReadControlPoints(int from)
    {
        Array.Resize(ref m_Input, m_Transforms.Length);
        for (var i = from; i < m_Input.Length; i++)
        {
            m_Input[i] = m_Transforms[i].Position;
        }
    }
}
