namespace Marrowvale.Game.Scene;

/// <summary>One walker's way across a walking area, and how far along it is.</summary>
public class GroundPathPath
{
    public List<Vec2> Positions = [];
    public float m_Position;
    public float[] m_Lengths = [];
    public float m_Length;

    public void CalcLengths()
    {
        m_Lengths = [.. Positions.Zip(Positions.Skip(1), Vec2.Distance)];
        m_Length = m_Lengths.Sum();
    }

    /// <returns>False once the walker was past the end before this step.</returns>
    public bool Move(float step)
    {
        var wasOnTheWay = m_Position <= m_Length;
        m_Position += step;
        return wasOnTheWay;
    }

    public Vec2 GetPosition() => PointOnTheWay() ?? Positions[^1];

    public bool IsOnEnd() => PointOnTheWay() is null;

    private Vec2? PointOnTheWay()
    {
        var left = m_Position;
        for (var i = 0; i < m_Lengths.Length; left -= m_Lengths[i++])
        {
            if (left < m_Lengths[i])
            {
                return Vec2.Lerp(Positions[i], Positions[i + 1], Maths.DivideOrZero(left, m_Lengths[i]));
            }
        }
        return null;
    }
}
