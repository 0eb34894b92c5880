namespace Marrowvale.Game.Objects;

/// <summary>A lump in a hose: the line swells at one place, which can travel along it.</summary>
public class LineRendererSetWidth : Component
{
    public LineView? m_Line;

    /// <summary>Where the lump is, from 0 to 1.</summary>
    public float m_Factor;
    public float m_MaxValue = 0.75f;
    public float m_MinValue = 0.5f;

    /// <summary>Half the lump's length.</summary>
    public float m_Offset = 0.15f;

    private Curve? m_Curve;
    private Vec4 _builtFor;

    public void SetFactor(float factor) => m_Factor = factor;

    public override void OnFrame()
    {
        var wanted = new Vec4(m_Factor, m_MaxValue, m_MinValue, m_Offset);
        if (m_Line != null && (m_Curve is null || wanted != _builtFor))
        {
            m_Curve = BuildCurve();
            _builtFor = wanted;
            m_Line.WidthCurve = m_Curve;
        }
    }

    private Curve BuildCurve()
    {
        (bool Needed, float At)[] narrow =
        [
            (m_Factor - m_Offset > 0, 0),
            (m_Factor > 0, m_Factor - m_Offset),
            (m_Factor < 1, m_Factor + m_Offset),
            (m_Factor + m_Offset < 1, 1),
        ];
        return new(
            narrow
                .Where(key => key.Needed)
                .Select(key => new CurveKey(key.At, m_MinValue))
                .Append(new(m_Factor, m_MaxValue))
        );
    }
}

/// <summary>Lays a line's points, however many it has, along a Bezier curve.</summary>
public class LineRendererFollowBezier : Component
{
    public LineView? m_Line;
    public BezierCurve? m_Curve;

    /// <summary>The line stays at this node's depth.</summary>
    public bool m_PreserveZet = true;

    public override void OnFrame()
    {
        if (m_Line == null || m_Curve == null || m_Line.Count < 2)
        {
            return;
        }
        for (var i = 0; i < m_Line.Count; i++)
        {
            var point = m_Curve.GetPoint((float)i / (m_Line.Count - 1));
            m_Line.Points[i] = m_PreserveZet ? point.WithZ(Node.Position.Z) : point;
        }
    }
}
