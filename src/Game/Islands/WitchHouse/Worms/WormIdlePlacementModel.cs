/*
 * Makes the resting worm nod by moving the end of its curve down and up along a sine, starting
 * from the curve's own starting point.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The worm at rest, nodding.</summary>
public class WormIdlePlacementModel : PlacementModelBase
{
    private const float TopPhase = 4.712389f;
    private const float RadiansPerSecond = 2;
    private const float HalfNod = 0.2f;

    private Vec3 m_StartPosition;
    private float m_Time;
    private BezierCurve m_Curve = null!;

    public override void Construct()
    {
        m_Curve = WormDynamicBehaviourModel.CurveBeside(GetTransform());
        m_StartPosition = m_Curve.GetLastStartingPoint();
        m_Time = TopPhase;
        SetProcessing(true);
    }

    public override void Update()
    {
        m_Time += RadiansPerSecond * Clock.Delta;
        // One nod takes about 3.14 seconds; halfway through, the sine is 1 and the head is 0.4
        // below its start.
        m_Curve.SetLastPoint(m_StartPosition + Vec3.Down * (HalfNod * (MathF.Sin(m_Time) + 1)));
    }

    public override void InstantFinalization() => m_Curve.SetLastPoint(m_StartPosition);

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
