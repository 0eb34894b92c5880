/*
 * Lays out entries side by side and scrolls them by moving one shared node. Finger steps arrive
 * through WindowDisplace, which clamps the position and remembers the last step; once the finger
 * stops feeding it, Process repeats that step as a fling while FixedProcess shrinks it. The same
 * touch may instead pull an entry out: ActionDown picks the candidate, and then travel or holding
 * time decides. The owning selector must have called SetParent before any scrolling, since each
 * move renews its closing time.
 */
namespace Marrowvale.Game.Scene;

/// <summary>One tab of a selector: a row that scrolls with a fling, and gives up an entry when it is pulled or held.</summary>
public class UniversalSelectorView : AdvancedBehaviour_Old
{
    private const string FrameKey = "panel_drag";
    private const int FramesAfterMove = 3;
    /// <summary>
    /// A step of 1 becomes 0.77, then 0.59, then 0.46, and after 27 physics steps it falls below
    /// the 0.001 at which the fling ends.
    /// </summary>
    private const float SpeedKeptPerStep = 0.77f;
    private const float SlideBackSpeed = 4;
    private const float PullDistance = 0.3f;
    private const float PullSidewaysAtMost = 1.5f;
    private const float HoldSeconds = 0.4f;
    private const float HoldMovesAtMost = 0.3f;

    public Node m_DragTransform = null!;
    public bool m_CentrizeIfWidthShorter;
    public Node m_ViewTransform = null!;
    public Vec3 m_InitialWindowPosition;

    protected readonly List<UniversalSelectorEntityBase> m_Entities = [];
    protected UniversalSelectorBase m_Parent = null!;

    /// <summary>While set, the row is laid out in every frame.</summary>
    protected bool m_Dirty = true;
    protected UniversalSelectorEntityBase? m_PossibleEntity;
    protected int m_LastIndex;

    /// <summary>
    /// Old position minus new one, so it is negative while the row scrolls on towards its end.
    /// </summary>
    private float m_LastDisplace;
    private bool m_Displacing;
    private int m_Frames;
    private float m_DownTime;
    /// <summary>
    /// Length of the path, not the net distance: steps are added without their sign, so going back
    /// doesn't lower it.
    /// </summary>
    private Vec2 m_DragSum;

    /// <summary>How far the row is scrolled.</summary>
    public float m_WindowPosition { get; protected set; }

    /// <summary>How much wider than the screen the row is.</summary>
    private float Overhang => GetAllEntitiesWidth() - GetScreenWidth();

    public override void OnFirstFrame()
    {
        m_Entities.Clear();
        RunChilds<UniversalSelectorEntityBase>(m_Entities.Add);
    }

    public virtual void SetParent(UniversalSelectorBase parent) => m_Parent = parent;

    public void SetVisible(bool v) => m_ViewTransform.SetActive(v);

    public virtual void ActionDown(Vec3 point, int finger)
    {
        m_DownTime = 0;
        m_LastIndex = finger;
        m_DragSum = Vec2.Zero;
        // The first entry under the point wins. When there is none this is null, and the touch can
        // only scroll.
        m_PossibleEntity = m_Entities.Find(entity => entity.CanSelect(point));
    }

    public virtual void ActionStay(Vec3 point)
    {
        m_DownTime += Clock.Delta;
        CheckTime();
    }

    public virtual void ActionUp(Vec3 point) => m_PossibleEntity = null;

    public virtual void Reset() => m_PossibleEntity = null;

    /// <summary>
    /// Twice the orthographic size is the height of the view, and the aspect turns it into a width:
    /// size 5 at aspect 1.6 gives 16. The initial size is used, so zooming doesn't change the
    /// result.
    /// </summary>
    public virtual float GetScreenWidth() => 2 * CameraControll.Instance.GetInitialOrthoSize() * Screen.Aspect;

    public virtual float GetAllEntitiesWidth() => m_Entities.Sum(entity => entity.GetWidth());

    public virtual void PassWindowPosition() =>
        m_DragTransform.LocalPosition = m_InitialWindowPosition + Vec3.Left * m_WindowPosition;

    public virtual void Process()
    {
        if (m_Dirty)
        {
            RefreshEntitiesPositions(fast: false);
        }
        ProcessAutoMove();
        // Flings only if nothing has moved the row since the last Process. Subtracting the
        // remembered step continues in the same direction.
        if (!m_Displacing && MathF.Abs(m_LastDisplace) > 0.001f)
        {
            WindowDisplace(m_WindowPosition - m_LastDisplace, drag: true);
        }
        m_Displacing = false;
        // Each move sets the count back to 3, so the registration ends in the third Process after
        // the last move.
        if (m_Frames > 0 && --m_Frames == 0)
        {
            FrameManager.Instance.Unregister(FrameKey);
        }
    }

    public void FixedProcess() => m_LastDisplace *= SpeedKeptPerStep;

    /// <summary>Closes the gap at the right that an entry leaves behind.</summary>
    public virtual void ProcessAutoMove()
    {
        if (Overhang is > 0 and var overhang && m_WindowPosition > overhang)
        {
            // Passed as no drag, because the clamp for drags would jump straight to the end. If an
            // entry 1 wide leaves a row scrolled to its end, the row slides back 1 unit in about a
            // quarter of a second.
            WindowDisplace(m_WindowPosition - MathF.Min(SlideBackSpeed * Clock.Delta, overhang), drag: false);
        }
    }

    public virtual void CheckUp() => EjectIf(m_DragSum is { Y: > PullDistance, X: < PullSidewaysAtMost });

    public virtual void CheckTime() => EjectIf(m_DownTime > HoldSeconds && m_DragSum.Length < HoldMovesAtMost);

    /// <summary>One step of the finger.</summary>
    public void WindowDisplace(float dx, float dy)
    {
        WindowDisplace(m_WindowPosition + dx, drag: true);
        m_DragSum += new Vec2(MathF.Abs(dx), MathF.Abs(dy));
        CheckUp();
    }

    public virtual void WindowDisplace(float position, bool drag)
    {
        m_Frames = FramesAfterMove;
        FrameManager.Instance.Register(FrameKey);
        m_Parent.RefreshTimeToClose();
        // Taken before the clamp, so it holds the step that was asked for, even at an edge.
        m_LastDisplace = m_WindowPosition - position;
        // With a row of 14 on a screen of 10, a drag to 5 stops at 4 and one to -1 stops at 0. A
        // row shorter than the screen has a negative overhang, so a drag leaves it at 0.
        m_WindowPosition = MathF.Max(drag ? MathF.Min(position, Overhang) : position, 0);
        PassWindowPosition();
        m_Displacing = true;
    }

    public void ResetWindowPosition()
    {
        // The remembered step is cleared too, or an unfinished fling would carry the row away
        // again.
        m_WindowPosition = m_LastDisplace = 0;
        PassWindowPosition();
    }

    public virtual void RefreshEntitiesPositions(bool fast)
    {
        MoveEntitiesToPositions();
        if (fast)
        {
            m_Entities.ForEach(entity => entity.FinalizeMove());
        }
    }

    public virtual void MoveEntitiesToPositions()
    {
        // A row of 6 on a screen of 10 has an overhang of -4 and starts at 2, which leaves 2 free
        // on either side. A longer row starts at 0.
        var x = m_CentrizeIfWidthShorter ? MathF.Max(-Overhang / 2, 0) : 0;
        foreach (var (index, entity) in m_Entities.Index())
        {
            entity.Move(x, index);
            x += entity.GetWidth();
        }
    }

    public Node? EjectEntity(UniversalSelectorEntityBase entity, int finger) => entity.Eject(finger);

    /// <summary>A plain row has no order of its own.</summary>
    public int SortEntities() => 0;

    private void EjectIf(bool due)
    {
        if (due && m_PossibleEntity != null)
        {
            EjectEntity(m_PossibleEntity, m_LastIndex);
        }
    }
}

/// <summary>One entry of a selector's row. Its node is its top left corner.</summary>
public class UniversalSelectorEntityBase : AdvancedBehaviour_Old
{
    private const float Height = 5;

    public float m_Width;

    protected Vec3 m_Position;

    public virtual float GetWidth() => m_Width;

    public virtual int Compare(UniversalSelectorEntityBase other) => 0;

    public virtual bool IsPressed() => false;

    public virtual void FinalizeMove() => Node.LocalPosition = m_Position;

    public virtual bool CanSelect(Vec3 point)
    {
        // The node is the top left corner, so y runs downwards from 0 to -5. The bounds are
        // exclusive: a point exactly on the border of two neighbours belongs to neither.
        var (x, y, _) = point - Node.Position;
        return x > 0 && x < m_Width * Node.WorldScale.X && y is < 0 and > -Height;
    }

    /// <summary>Makes the thing that this entry stands for, under the finger.</summary>
    public virtual Node? Eject(int fingerIndex) => null;

    public void Move(float x, int index)
    {
        m_Position = new(x, 0);
        FinalizeMove();
    }
}
