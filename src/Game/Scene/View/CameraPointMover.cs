/*
 * Drives the camera to a set point frame by frame. OnFrame first counts the delay down, then lets
 * Travel step until the goal is close enough. After the way out the mover goes idle; MoveToGame
 * starts the way back, at whose end it adds a CameraUserMover to the node and destroys itself.
 * State elements are hidden from creation until MoveToGame or teardown, and a FrameManager key is
 * held while a trip is pending or under way. Subclasses hear of the trip through StartMoveAudio,
 * CheckD and EndMoveAudio.
 */
namespace Marrowvale.Game.Scene;

public enum CameraPointMoverType
{
    ToPoint = 0,
    NoMove = 1,
    ToGame = 2,
}

/// <summary>Glides the camera to a construction station, rests there, and glides back when told.</summary>
public class CameraPointMover : CameraMoverBase
{
    private const string GuiOwner = "PointMover";
    private const float ShortestDelay = 0.01f;
    private const float ArrivalDistance = 0.005f;

    public float m_Delay = ShortestDelay;
    public Vec3 m_Position;
    public CameraPointMoverType m_Moving;
    public float m_SetBackToGameXOffset;
    public bool m_BackMovement;

    private string FrameKey => "point_mover" + this.HashKey();

    public override void OnCreate()
    {
        StateManager.ShowStateElements(false, GuiOwner);
        FrameManager.Instance.Register(FrameKey);
    }

    public override void OnTearDown()
    {
        StateManager.ShowStateElements(true, GuiOwner);
        // At teardown the FrameManager may already be gone, hence the null check that the other
        // calls do without.
        FrameManager.Instance.OrNull()?.Unregister(FrameKey);
    }

    public void SetTargetPosition(Vec2 position) => m_Position = position;

    public void SetBackToGameXOffset(float s) => m_SetBackToGameXOffset = s;

    /// <summary>
    /// Zero and negative delays become 0.01, because StartMoveAudio is called only in the frame
    /// where the countdown passes from above zero to zero or below.
    /// </summary>
    public void SetDelay(float delay) => m_Delay = delay > 0 ? delay : ShortestDelay;

    /// <summary>
    /// Leaves m_Delay alone. After an arrival it is at or below zero, so the way back starts on the
    /// next frame and without StartMoveAudio, unless SetDelay is called again.
    /// </summary>
    public void MoveToGame()
    {
        m_Moving = CameraPointMoverType.ToGame;
        // The offset counts from the old target, not from where the camera is: a target X of 12
        // with an offset of -3 leads to 9.
        m_Position = new(m_Position.X + m_SetBackToGameXOffset, Island.Baseline, GetLocalPosition().Z);
        // Arrival at the station gave this key up, so the way back has to take it again.
        FrameManager.Instance.Register(FrameKey);
        StateManager.ShowStateElements(true, GuiOwner);
    }

    /// <param name="e">Whether this is the way back.</param>
    public virtual void StartMoveAudio(bool e) { }

    /// <inheritdoc cref="StartMoveAudio"/>
    public virtual void EndMoveAudio(bool e) { }

    /// <summary>Called at every step with the distance that is left.</summary>
    public virtual void CheckD(float d, bool e) { }

    public override void OnFrame()
    {
        if (m_Delay > 0)
        {
            m_Delay -= Clock.Delta;
            if (m_Delay <= 0)
            {
                StartMoveAudio(m_BackMovement);
            }
        }
        else if (m_Moving != CameraPointMoverType.NoMove)
        {
            Travel();
        }
    }

    private void Travel()
    {
        var distance = Vec2.Distance(Island.GetCamera().Node.Position.XY, m_Position.XY);
        // The speed follows the distance, so the camera brakes as it nears: 10 units a second from
        // 2 units away or more, 2.5 at half a unit. The lower clamp keeps it at 0.05 or above, so
        // that the last stretch does not drag on endlessly.
        DisplaceCamera(m_Position, 5 * Maths.Clamp(distance, 0.01f, 2) * Clock.Delta);
        CheckD(distance, m_BackMovement);
        // The distance was taken before this frame's step, so arrival is noticed one frame after
        // the step that brought the camera close enough.
        if (distance >= ArrivalDistance)
        {
            return;
        }

        EndMoveAudio(m_BackMovement);
        if (m_Moving == CameraPointMoverType.ToGame)
        {
            Node.Add<CameraUserMover>();
            Destroy();
        }
        else
        {
            m_Moving = CameraPointMoverType.NoMove;
            FrameManager.Instance.Unregister(FrameKey);
        }
        // From the first arrival on, the hooks are told that this is the way back.
        m_BackMovement = true;
    }
}

/// <summary>A trip to a station that sounds like a lift: one sound on leaving, one at or shortly before arrival.</summary>
public class CameraPointMoverWithAudio : CameraPointMover
{
    public SoundType m_Up1;
    public SoundType m_Up2;
    public SoundType m_Down1;
    public SoundType m_Down2;
    public bool m_DChecked;
    public bool m_DChecked2;
    public float m_Predistance;
    public float m_Predistance2;

    public void SetAudioParams(
        SoundType liftup1,
        SoundType liftup2,
        SoundType liftdown1,
        SoundType liftdown2,
        float predistance,
        float predistance2
    )
    {
        m_Up1 = liftup1;
        m_Up2 = liftup2;
        m_Down1 = liftdown1;
        m_Down2 = liftdown2;
        m_Predistance = predistance;
        m_Predistance2 = predistance2;
    }

    public override void StartMoveAudio(bool e) => Play(e ? m_Down1 : m_Up1);

    public override void EndMoveAudio(bool e)
    {
        if ((e ? m_Predistance2 : m_Predistance) <= 0)
        {
            Play(e ? m_Down2 : m_Up2);
        }
    }

    public override void CheckD(float d, bool e)
    {
        ref var played = ref e ? ref m_DChecked2 : ref m_DChecked;
        if (!played && d < (e ? m_Predistance2 : m_Predistance))
        {
            played = true;
            Play(e ? m_Down2 : m_Up2);
        }
    }

    private void Play(SoundType sound)
    {
        SoundManager.Instance.StopEveryNotLoopedAudio(Node);
        SoundManager.Instance.CreateAudio(sound, delay: 0, loop: false, Node, inGame: false);
    }
}
