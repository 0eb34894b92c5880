namespace Marrowvale.Game.Islands.Castle;

/// <summary>A spider follows the finger on a thread that gives less the further it is pulled.</summary>
public class SpiderDragPlacementModel : StandardDraggingPlacementModel
{
    private const float Slack = 2;
    private const float CameraReach = 5;

    private Node m_PrevParent = null!;

    public override void Construct()
    {
        m_PrevParent = GetTransform().Parent!;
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
        var distance = DistanceTo(mousePosition);
        if (distance > Slack)
        {
            var stretched = Towards(mousePosition, Slack + MathF.Sqrt(distance - Slack));
            GetTransform().Position = stretched.WithZ(mousePosition.Z - m_PrevParent.Position.Z);
        }
    }

    public override void MoveCamera(Vec3 worldPos) =>
        base.MoveCamera(
            DistanceTo(worldPos) > CameraReach ? Towards(worldPos, CameraReach).WithZ(worldPos.Z) : worldPos
        );

    private float DistanceTo(Vec3 finger) => Vec2.Distance(m_PrevParent.Position.XY, finger.XY);

    private Vec2 Towards(Vec3 finger, float distance) =>
        Vec2.MoveTowards(m_PrevParent.Position.XY, finger.XY, distance);
}
