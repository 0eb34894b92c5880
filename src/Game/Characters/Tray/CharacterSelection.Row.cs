/*
 * Lays out and scrolls the row of things in the tray. Layout sorts m_ObjectsInGui by X, so a thing
 * dragged past its neighbour changes the order, and then hands out slots from left to right.
 * Scrolling moves the whole panel and leaves the slots alone; drags, glides and the slide back
 * from the right end all go through WindowDisplace. KeepScrolling decides once a frame, while the
 * tray is open, whether a slide or a glide is due, and OnPhysicsStep wears the glide down.
 */
namespace Marrowvale.Game.Characters;

public partial class CharacterSelection
{
    private const string ScrollKey = "panel_drag";

    /// <summary>The panel's origin lies this far left of the screen's centre.</summary>
    private const float PanelShift = 6;
    private const float FeetY = -1.75f;
    private const float DepthStep = 0.15f;
    private const float FollowSpeed = 30;
    private const float ScrollBackSpeed = 4;
    private const float InertiaKept = 0.77f;
    private const float SmallestGlide = 0.001f;

    private List<ObjectToGUIBase> m_ObjectsInGui = [];
    /// <summary>
    /// While set, OnFrame lays the row out again without waiting for a change of order.
    /// </summary>
    private bool m_Dirty;
    private Vec3 m_InitialWindowPosition;
    /// <summary>
    /// The last requested step, before any limit was applied; positive when m_WindowPosition falls.
    /// KeepScrolling repeats it as the glide.
    /// </summary>
    private float m_LastDisplace;
    private bool m_Displacing;
    private int m_Frames;

    /// <summary>How far the row is scrolled to the left.</summary>
    public float m_WindowPosition { get; private set; }

    private static float ViewWidth => CameraControll.Instance.GetInitialOrthoSize() * Screen.Width / Screen.Height * 2;

    /// <summary>How much of the row does not fit on the screen; negative when there is room to spare.</summary>
    private float Overhang => GetObjectsWidth() - ViewWidth;

    /// <summary>
    /// A glide repeats its step unchanged, so only this decay ends it: a step of 0.5 drops below
    /// SmallestGlide after 24 physics steps.
    /// </summary>
    public override void OnPhysicsStep() => m_LastDisplace *= InertiaKept;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // A row that fits on the screen has nothing to scroll, so the press is not passed on.
        if (Overhang > 0)
        {
            base.ActionDown(mousePosition, index);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_LastDisplace = 0;
        base.ActionUp(mousePosition);
    }

    /// <summary>
    /// Drops null entries first, then returns the live list, not a copy. ReorderCharacterQueue
    /// replaces that list, so a reference kept across a layout goes stale.
    /// </summary>
    public List<ObjectToGUIBase> GetGUIObjects()
    {
        FixObjects();
        return m_ObjectsInGui;
    }

    public float GetWindowPosition() => m_WindowPosition;

    public float GetObjectsWidth() =>
        2 * CharacterSelectionRefactorConstant.PrePostWidth + GetGUIObjects().Sum(item => item.GetSelectionWidth());

    public void MoveObjectToGui(ObjectToGUIBase o)
    {
        if (m_ObjectsInGui.Contains(o))
        {
            return;
        }

        ModelOf<InputObjForGUIDraggingPlacementModel>(o)?.MoveToGui();
        m_ObjectsInGui.Add(o);
        m_Dirty = true;
        RefreshGuiCharacterPositions(fast: false);
    }

    public void MoveObjectToGame(ObjectToGUIBase o, Vec3 position)
    {
        ModelOf<InputObjForGUIDraggingPlacementModel>(o)?.MoveToGame();
        m_ObjectsInGui.Remove(o);
        RefreshGuiCharacterPositions(fast: false);
        m_Dirty = false;
    }

    /// <param name="fast">Things jump to their places instead of walking there.</param>
    public void RefreshGuiCharacterPositions(bool fast)
    {
        ReorderCharacterQueue();
        // Slots must be handed out before the jump below, because InstantFinalization puts a thing
        // at the last slot it was given.
        CalcGuiCharacterPositionsToPlacementModel();
        if (fast)
        {
            RunChilds<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        }
    }

    /// <summary>One scroll step. Only a drag is stopped at the row's right end; from there the row slides back.</summary>
    public void WindowDisplace(float pos, bool drag)
    {
        m_Frames = LingerFrames;
        FrameManager.Instance.Register(ScrollKey);
        RefreshTimeToClose();
        m_LastDisplace = m_WindowPosition - pos;
        // With an Overhang of 3, a drag to 4 stops at 3. The lower limit comes last, so a negative
        // Overhang still gives 0.
        m_WindowPosition = MathF.Max(drag ? MathF.Min(pos, Overhang) : pos, 0);
        Node.LocalPosition = Vec3.MoveTowards(Node.LocalPosition, ScrolledPosition(), FollowSpeed * Clock.Delta);
        m_Displacing = true;
    }

    public void ResetWindowPosition()
    {
        m_WindowPosition = m_LastDisplace = 0;
        Node.LocalPosition = ScrolledPosition();
    }

    private static T? ModelOf<T>(ObjectToGUIBase item)
        where T : PlacementModelBase => item.Get<BehaviourModelBase>()?.GetCurModel() as T;

    private Vec3 ScrolledPosition() => new(m_InitialWindowPosition.X - m_WindowPosition, OpenY, 0);

    private void FixObjects() => m_ObjectsInGui.RemoveAll(item => item == null);

    /// <returns>Whether the order changed, as when a held thing passes its neighbour.</returns>
    private bool ReorderCharacterQueue()
    {
        var before = GetGUIObjects();
        // The sort is stable: things at the same X keep their order and do not swap from frame to
        // frame.
        m_ObjectsInGui = [.. before.OrderBy(item => item.Node.Position.X)];
        return !m_ObjectsInGui.SequenceEqual(before);
    }

    private void CalcGuiCharacterPositionsToPlacementModel()
    {
        // A row that fits is centred on PanelShift. With a view 20 wide and things of width 2 and
        // 3, Overhang is 5.8 - 20 = -14.2, so the edge starts at 6 - 10 + 0.4 + 7.1 = 3.5 and the
        // slot centres are 4.5 and 7.
        var edge =
            PanelShift - ViewWidth / 2 + CharacterSelectionRefactorConstant.PrePostWidth + MathF.Max(-Overhang, 0) / 2;
        foreach (var (i, item) in m_ObjectsInGui.Index())
        {
            try
            {
                var width = item.GetSelectionWidth();
                // The width is used up even if the thing is in another state and takes no slot,
                // which keeps a gap open for it.
                edge += width;
                var slot = new Vec3(edge - width / 2, FeetY, -1 - DepthStep * (m_ObjectsInGui.Count - i));
                ModelOf<CharacterSelectorPlacementModel>(item)?.SetPosition(slot + item.GetSelectionCenter());
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "Target", item.OrNull()?.Name ?? "Null");
            }
        }
    }

    private void KeepScrolling()
    {
        // Goes first because its step sets m_Displacing, which holds back the glide for this
        // frame.
        ProcessAutoMove();
        if (!m_Displacing && MathF.Abs(m_LastDisplace) > SmallestGlide)
        {
            WindowDisplace(m_WindowPosition - m_LastDisplace, drag: true);
        }

        m_Displacing = false;
        // Every scroll step sets the count to LingerFrames again, so the key is released only once
        // scrolling has rested.
        if (m_Frames > 0 && --m_Frames == 0)
        {
            FrameManager.Instance.Unregister(ScrollKey);
        }
    }

    /// <summary>Closes the gap at the right end after something has been taken out.</summary>
    private void ProcessAutoMove()
    {
        if (Overhang is > 0 and var overhang && m_WindowPosition > overhang)
        {
            WindowDisplace(m_WindowPosition - MathF.Min(ScrollBackSpeed * Clock.Delta, overhang), drag: false);
        }
    }
}
