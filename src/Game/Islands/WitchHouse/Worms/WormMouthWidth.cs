namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Keeps the worm's head at the end of its body, pointing along it and as wide as it is there.</summary>
public class WormMouthWidth : Component
{
    public LineView m_Line = null!;
    public BezierCurve m_Curve = null!;

    /// <summary>Drawn pointing down.</summary>
    public Node m_Mouth = null!;
    public float m_ScaleFactor = 1;

    public override void OnLateFrame()
    {
        Node.Position = m_Curve.GetPoint(1);
        m_Mouth.LocalScale = m_Mouth.LocalScale.WithX((m_Line.WidthCurve?.Evaluate(1) ?? 1) * m_ScaleFactor);

        var way = (m_Curve.points[3] - m_Curve.points[2]).XY;
        var fromLeft = way == Vec2.Zero ? 0 : MathF.Acos(Maths.Clamp(-way.Normalized.X, -1, 1)) * Maths.Rad2Deg;
        m_Mouth.LocalAngles = new(0, 0, (way.Y <= 0 ? fromLeft : -fromLeft) - 90);
    }
}
