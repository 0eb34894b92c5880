/*
 * Brings a released head home along the curve and then starts the idle state. Update shortens the
 * distance by a share of itself each frame, and InstantFinalization does the last bit; it can also
 * be called directly to end the return at once.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The worm's head springs back, slowing as it nears its rest.</summary>
public class WormPostDragPlacementModel : PlacementModelBase
{
    private const float ArrivedWithin = 0.01f;
    private const float SpeedPerUnit = 2;

    private BezierCurve m_Curve = null!;
    private Vec3 m_MovePosition;

    public override void Construct()
    {
        m_Curve = WormDynamicBehaviourModel.CurveBeside(GetTransform());
        m_MovePosition = m_Curve.GetLastStartingPoint();
        SetProcessing(true);
    }

    public override void Update()
    {
        var head = m_Curve.GetPoint(1);
        var left = Vec2.Distance(head.XY, m_MovePosition.XY);
        if (left <= ArrivedWithin)
        {
            InstantFinalization();
            // The state has just been replaced, so the curve must not be moved from here again.
            return;
        }
        m_Curve.SetLastPoint(Vec3.MoveTowards(head, m_MovePosition, SpeedPerUnit * left * Clock.Delta));
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        // The head is moved by way of the curve, so its physics bodies are refreshed at each
        // physics step to keep up with it.
        RefreshBodies();
    }

    public override void InstantFinalization()
    {
        m_Curve.SetLastPoint(m_MovePosition);

        // After a save in mid-pull, its bodies would stay where the finger was.
        GetTransform().Position = m_MovePosition;
        // Comes after the position is set, so that the bodies are refreshed at the resting place.
        RefreshBodies();
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    private void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());
}
