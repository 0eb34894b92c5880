/*
 * Keeps the state of a finger's drag and notices when the camera moves. A press stores its
 * position and clears the old speeds; release only lowers m_InputDown, so that a subclass can
 * glide on with the power and offset left over. OnLateFrame compares the position with the last
 * frame's and calls MoveMade or MoveStoped every frame, not just on a change.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A camera that the finger drags, and that remembers how briskly, so that it can glide on.</summary>
public class CameraUserMoverBase : CameraMoverBase
{
    private const int SpeedsKept = 29;

    public float m_MoveSpeed = 40;

    /// <summary>
    /// One place more than is kept, because AddDragPower inserts before it trims.
    /// </summary>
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

    /// <summary>
    /// Without the base's step back, the camera stays at the resting place that PreSave gave it.
    /// </summary>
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
        // The newest goes in front, so the one cut off at the end is the oldest.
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
