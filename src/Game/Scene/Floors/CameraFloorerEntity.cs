namespace Marrowvale.Game.Scene;

/// <summary>The ground and ceiling lines of a floor that is not flat, as markers from left to right.</summary>
public class CameraFloorerEntity : AdvancedBehaviour_Old
{
    public int m_Floor;
    public Node[] m_TransformsMin = [];
    public Node[] m_TransformsMax = [];

    private Vec2[] m_Min = [];
    private Vec2[] m_Max = [];

    public override void OnCreate()
    {
        m_Min = Array.ConvertAll(m_TransformsMin, marker => marker.Position.XY);
        m_Max = Array.ConvertAll(m_TransformsMax, marker => marker.Position.XY);
    }

    public int GetFloor() => m_Floor;

    public float GetMin(float x) => Calc(x, m_Min);

    public float GetMax(float x) => Calc(x, m_Max);

    /// <summary>The height of a line at x; beyond its ends it runs on level.</summary>
    public static float Calc(float x, Vec2[] v)
    {
        if (x <= v[0].X || x >= v[^1].X)
        {
            return x <= v[0].X ? v[0].Y : v[^1].Y;
        }
        foreach (var (left, right) in v.Zip(v.Skip(1)))
        {
            if (left.X <= x && x <= right.X)
            {
                return Maths.Lerp(left.Y, right.Y, Maths.InverseLerp(left.X, right.X, x));
            }
        }
        return 0;
    }
}
