/*
 * Bends the worm's body after the finger during a drag. Construct remembers the hole and its
 * curve, ProcessMovement turns each finger position into a new end point for the curve, and
 * Destruct puts the head back under its hole so that the next state can find the curve from there.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The worm leans towards the finger, and gives less the further it is pulled.</summary>
public class WormDragPlacementModel : InputObjForGUIDraggingPlacementModel
{
    private const float ShortestReach = 1;
    private const float CameraReach = 5;

    private Node m_PrevParent = null!;
    private BezierCurve m_Curve = null!;

    private Vec2 Home => m_PrevParent.Position.XY;

    public override void Construct()
    {
        m_PrevParent = GetTransform().Parent!;
        m_Curve = WormDynamicBehaviourModel.CurveBeside(GetTransform());
        base.Construct();
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_PrevParent != null && m_Parent != null)
        {
            GetTransform().SetParent(m_PrevParent);
        }
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        base.ProcessMovement(mousePosition, instant);
        var worm = (WormDynamicBehaviourModel)m_Parent;
        // The box limits the finger, not the head: the reach is worked out from the limited point
        // afterwards.
        var pull = worm.LimitBox(mousePosition).XY - Home;
        if (pull != Vec2.Zero)
        {
            var head = Home + pull.Normalized * (ShortestReach + MathF.Sqrt(pull.Length));
            m_Curve.SetLastPoint(head.WithZ(worm.GetZet()));
        }
    }

    public override void MoveCamera(Vec3 worldPos) =>
        base.MoveCamera(Vec2.MoveTowards(Home, worldPos.XY, CameraReach).WithZ(worldPos.Z));
}
