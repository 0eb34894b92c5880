/*
 * Turns a held finger into sideways scrolling. Each hold works out m_Diference, the finger's
 * offset from the press point, and m_DragPower, its recent average speed; FollowFinger then moves
 * the camera against that offset, within the Floorer's limits. After release OnFrame goes on with
 * the last offset, to spring back or to glide. Dragging a thing to the screen's edge moves the
 * camera by another path, but both end in DisplaceCamera. While the position keeps changing, the
 * base class has MoveMade hold a FrameManager key.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Scrolls a floor under the finger: it glides on, springs back from the ends, and yields to a toy at the edge.</summary>
public class CameraUserMover : CameraUserMoverBase
{
    private const string FrameKey = "camera_down";
    private const float SpringStrength = 0.5f;
    private const float GlideKeptPerFrame = 0.9f;
    private const float WeakestGlide = 0.01f;
    private const float EdgePushReach = 3;

    public override void ProcessCameraInputsDown(Vec2 position)
    {
        // A press in the selector area does not set m_InputDown, so the holds that follow it do
        // not start a scroll.
        if (!Island.IsInSelectorArea(position))
        {
            base.ProcessCameraInputsDown(position);
        }
    }

    public override void ProcessCameraInputsHold(Vec2 position, float zoomdif)
    {
        if (!m_InputDown)
        {
            return;
        }
        m_Diference = new(position.X - m_CameraStartPosition.X, 0);
        AddDragPower(MathF.Abs(Pointer.SidewaysSpeed));
        // The power serves as FollowFinger's strength after release, so the cap of 1 keeps the
        // glide from pulling harder than the finger did.
        m_DragPower = Maths.Clamp01(GetAvarageDragPower());
        FollowFinger(strength: 1, soft: true);
    }

    public override void OnFrame()
    {
        if (m_InputDown)
        {
            return;
        }
        // Tests the place the glide is heading for, not the present one, and comes before the
        // glide, so the spring wins at the ends whatever power is left.
        if (Island.Floorer.IsOutOfScreen(GetLocalPosition() - m_Diference))
        {
            FollowFinger(SpringStrength, soft: false);
        }
        else if (m_DragPower > WeakestGlide)
        {
            // A full power of 1 drops below 0.01 after 44 frames, and the glide ends.
            m_DragPower *= GlideKeptPerFrame;
            FollowFinger(m_DragPower, soft: false);
        }
    }

    public override void ProcessDragToEgdes(Vec2 v, float ec)
    {
        var x = Maths.Clamp01(v.X);
        var innerBorder = 1 - ec;
        var direction =
            x > innerBorder ? 1
            : x < ec ? -1
            : 0;
        if (direction != 0)
        {
            // Zero at the inner border and growing towards the screen's edge, alike on both sides:
            // with ec 0.1, x of 0.95 or 0.05 gives 0.056, and x of 1 or 0 gives 0.111.
            var depth = (direction > 0 ? x : 1 - x) / innerBorder - 1;
            var goal = GetLocalPosition() + Vec3.Right * (direction * EdgePushReach);
            DisplaceCamera(
                Island.Floorer.LimitPositionForCamera(goal, soft: false),
                0.15f / ec * Clock.Delta * m_MoveSpeed * depth
            );
        }
        // No gliding while a thing is carried.
        m_InputDown = true;
    }

    public override void DisplaceCamera(Vec3 to, float speed)
    {
        var before = GetLocalPosition();
        base.DisplaceCamera(to, speed);
        // Passes on the distance really moved, which is shorter than speed when the goal is nearer
        // than that.
        RegisterManager.Find<DragObjectsRegistrator>()?.Positioning((GetLocalPosition() - before).XY);
        Island.RefreshContinuesPhysics();
    }

    public override void MoveMade() => FrameManager.Instance.Register(FrameKey);

    public override void MoveStoped() => FrameManager.Instance.Unregister(FrameKey);

    private void FollowFinger(float strength, bool soft)
    {
        var current = GetLocalPosition();
        var goal = Island.Floorer.LimitPositionForCamera(current - m_Diference, soft);
        // The step is a share of the way left: at 60 frames a second, m_MoveSpeed 40 and strength
        // 1 it is two thirds, and a third for the spring. On long frames the share may pass 1, but
        // MoveTowards stops at the goal.
        DisplaceCamera(goal, Vec2.Distance(current.XY, goal.XY) * m_MoveSpeed * Clock.Delta * strength);
    }
}

/// <summary>A camera that the finger drags, and that remembers how briskly, so that it can glide on.</summary>
public class CameraUserMoverBase : CameraMoverBase
{
    private const int SpeedsKept = 29;

    public float m_MoveSpeed = 40;

    protected readonly List<float> m_DragPowerList = new(SpeedsKept + 1);
    protected bool m_InputDown;
    protected Vec3 m_Diference;
    protected float m_DragPower;
    protected Vec2 m_CameraStartPosition;
    protected Vec3 m_PrevCameraPosition;

    public override void ProcessCameraInputsDown(Vec2 position)
    {
        m_CameraStartPosition = position;
        m_InputDown = true;
        ForgetSpeed();
    }

    public override void ProcessCameraInputsUp() => m_InputDown = false;

    public override void StopCameraInertion() => ForgetSpeed();

    public override void PostSave() { }

    public override void OnLateFrame()
    {
        var position = GetLocalPosition();
        if (position != m_PrevCameraPosition)
        {
            MoveMade();
        }
        else
        {
            MoveStoped();
        }
        m_PrevCameraPosition = position;
    }

    public virtual void MoveMade() { }

    public virtual void MoveStoped() { }

    public void AddDragPower(float value)
    {
        m_DragPowerList.Insert(0, value);
        if (m_DragPowerList.Count > SpeedsKept)
        {
            m_DragPowerList.RemoveAt(SpeedsKept);
        }
    }

    public float GetAvarageDragPower() => m_DragPowerList.Count == 0 ? 0 : m_DragPowerList.Average();

    private void ForgetSpeed()
    {
        m_DragPowerList.Clear();
        m_DragPower = 0;
    }
}
