/*
 * Opens, closes, saves and restores the tray. TogglePanel is the one way to open it: it flips
 * m_Opened, lays the row out, starts the slide and moves the camera. While open, OnFrame counts
 * down to closing, reacts to changes in the row's order and keeps the scrolling going. PreAction
 * makes the panel active for a save or load and PostAction puts it away again; in between,
 * GetState lists the names in the row, or ApplyState starts a routine that rebuilds the row from
 * them.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The tray along the bottom of the screen, where characters and some things wait to be taken out.</summary>
public partial class CharacterSelection : InteractableObject
{
    /// <summary>The key under which the bodies of things in the tray are switched off.</summary>
    public const string BodyKey = "selector";

    private const string SlideKey = "panel";
    private const float OpenY = 2;
    private const float ClosedY = -2.2f;
    private const float ParkedY = -0.8f;
    private const float CloseDelay = 0.3f;
    private const int LingerFrames = 3;

    public static CharacterSelection Instance = null!;

    /// <summary>How long it stays open without being used.</summary>
    public float m_CloseTime = 5;
    public DynamicCharSelectionBG[] m_DynamicRows = [];

    private float m_TimerToClose;
    private TweenPositionY_NoOrder m_PanelTween = null!;
    private Routine? m_Routine;

    public bool m_Opened { get; private set; }

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void Init()
    {
        base.Init();
        m_PanelTween = Node.GetOrAdd<TweenPositionY_NoOrder>();
        RunChilds<CharacterPreparator>(placeholder => placeholder.Create().Get<ObjectToGUIBase>()?.MoveObjectToGui());
        m_InitialWindowPosition = Node.LocalPosition;
        Array.ForEach(m_DynamicRows, row => row.ToggleDynamicBG());
    }

    /// <summary>
    /// KeepScrolling stops as soon as m_Opened is false, so a scroll key may still be registered
    /// when the panel goes inactive. The slide's key is released too, in case the slide was cut
    /// short.
    /// </summary>
    public override void OnDeactivate()
    {
        FrameManager.Instance?.Unregister(ScrollKey);
        FrameManager.Instance?.Unregister(SlideKey);
    }

    public override void OnFrame()
    {
        if (!m_Opened)
        {
            return;
        }

        // The refill comes before the countdown, so a long hold does not close the tray: with
        // m_CloseTime 5 and frames of 0.02 seconds, the timer stays at 4.98.
        if (GetGUIObjects().Exists(item => item.m_Pressed))
        {
            RefreshTimeToClose();
        }

        m_TimerToClose -= Clock.Delta;
        if (m_TimerToClose <= 0)
        {
            TogglePanel();
        }

        // The check itself sorts the list; the refresh then gives the new order its slots, which
        // makes neighbours step aside for a thing dragged past them.
        if (m_Dirty || ReorderCharacterQueue())
        {
            RefreshGuiCharacterPositions(fast: false);
        }

        KeepScrolling();
    }

    public bool IsOpened() => m_Opened;

    public void RefreshTimeToClose() => m_TimerToClose = m_CloseTime;

    public void ClosePanel()
    {
        if (m_Opened)
        {
            TogglePanel();
        }
    }

    public void TogglePanel()
    {
        m_Opened = !m_Opened;
        if (m_Opened)
        {
            // Done before the slide starts, so things stand in their slots when the tray comes
            // into view.
            RefreshGuiCharacterPositions(fast: true);
        }

        TweenPanel(m_Opened);
        GameButtonsAnimator.Instance?.SetSelectionOpen(m_Opened, false);
        CameraControll.Instance.Run<CameraParentSelectorMover>(mover => mover.TweenMainCamera(m_Opened));
        RefreshTimeToClose();
    }

    /// <summary>Brings the tray into play, so that a save or a load finds what is in it.</summary>
    public void PreAction()
    {
        SetPanelActive(true, delayed: false);
        OnFirstFrame();
    }

    /// <summary>
    /// After a load the tray always ends closed. After a save an open tray is left as it is, while
    /// a closed one drops to ClosedY + FeetY = -3.95 and goes inactive a few frames later.
    /// </summary>
    public void PostAction(bool saving)
    {
        if (!saving)
        {
            TweenPanelInstant(false);
        }
        else if (!m_Opened)
        {
            // A load leaves it in sight, and those in it above their places.
            Node.LocalPosition = Node.LocalPosition.WithY(ClosedY + FeetY);
            SetPanelActive(false, delayed: true);
        }
    }

    /// <summary>
    /// Names serve as the keys by which Load_Method looks the objects up again, and their order is
    /// the row's order. Doomed things are left out, so a load does not ask for them.
    /// </summary>
    public override StateMicroSaveData? GetState() =>
        new CharacterSelectionMicroSaveData
        {
            Characters = [.. GetGUIObjects().Where(item => !item.IsDoomed).Select(item => item.Name)],
            WindowPosition = m_WindowPosition,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is CharacterSelectionMicroSaveData saved)
        {
            StartRoutine(Load_Method(saved));
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_ObjectsInGui.Clear();
    }

    /// <summary>Waits until every object has its own state, then takes the listed ones in. The row starts unscrolled.</summary>
    private IEnumerator Load_Method(CharacterSelectionMicroSaveData saved)
    {
        yield return Wait.EndOfFrame;
        // Whatever was listed before or during the wait goes, so the row holds just the saved
        // things.
        m_ObjectsInGui.Clear();
        var objects = RegisterManager.Find<AllObjectsRegistrator>();
        // Adding straight to the list skips the duplicate check in MoveObjectToGui, hence
        // Distinct. Names without a matching object give null, which OfType drops.
        foreach (
            var item in saved
                .Characters.Distinct()
                .Select(id => objects?.GetObjectByKey(id)?.Get<ObjectToGUIBase>())
                .OfType<ObjectToGUIBase>()
        )
        {
            // Listed before the move, so that a call to the tray's own MoveObjectToGui finds it
            // present and returns without laying out a half-filled row.
            m_ObjectsInGui.Add(item);
            item.MoveObjectToGui();
            item.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Selector));
        }

        m_Opened = false;
        CameraControll.Instance.Run<CameraParentSelectorMover>(mover => mover.TweenMainCameraInstant(false));
        ResetWindowPosition();
        EnableOwnBodies(false);
    }

    private void TweenPanel(bool open)
    {
        FrameManager.Instance.Register(SlideKey);
        (m_PanelTween.from, m_PanelTween.to, m_PanelTween.delay) = open
            ? (ClosedY, OpenY, 0)
            : (OpenY, ClosedY, CloseDelay);
        // When closing, the bodies go off at once, although the panel stays active until the slide
        // ends.
        EnableOwnBodies(open);
        if (open)
        {
            SetPanelActive(true, delayed: false);
        }

        // Replaced on each call, so a toggle in mid-slide ends in the state that was asked for
        // last.
        m_PanelTween.onFinished = () =>
        {
            Run<PhysicsBody>(body => body.Refresh());
            SetPanelActive(open, delayed: false);
            FrameManager.Instance.Unregister(SlideKey);
        };
        m_PanelTween.Reset();
        m_PanelTween.Enabled = true;
    }

    private void TweenPanelInstant(bool open)
    {
        m_PanelTween.Reset();
        m_PanelTween.Enabled = false;
        SetPanelActive(open, delayed: !open);
        EnableOwnBodies(open);
        Node.LocalPosition = Node.LocalPosition.WithY(open ? OpenY : ParkedY);
    }

    /// <summary>
    /// The tray's own key keeps this switch apart from BodyKey, which is used for the things in the
    /// tray.
    /// </summary>
    private void EnableOwnBodies(bool enable) => Run<PhysicsBody>(body => body.EnableBy(enable, this.HashKey()));

    private void SetPanelActive(bool active, bool delayed)
    {
        // A pending delayed switch must not fire after a newer request, or it could turn off a
        // tray that has just been opened.
        StopRoutine(m_Routine);
        if (delayed)
        {
            m_Routine = StartRoutine(PanelMethod(active));
        }
        else
        {
            Node.SetActive(active);
        }
    }

    private IEnumerator PanelMethod(bool active)
    {
        for (var i = 0; i < LingerFrames; i++)
        {
            yield return Wait.EndOfFrame;
        }

        Node.SetActive(active);
    }
}

/// <summary>Which things are in the tray, from left to right.</summary>
public class CharacterSelectionMicroSaveData : StateMicroSaveData
{
    public List<string> Characters = [];
    public float WindowPosition;
}

/// <summary>The tray row's margin.</summary>
public static class CharacterSelectionRefactorConstant
{
    /// <summary>
    /// Counted twice in GetObjectsWidth, once for each end, and once in the layout as the space
    /// before the first slot.
    /// </summary>
    public const float PrePostWidth = 0.4f;
}
