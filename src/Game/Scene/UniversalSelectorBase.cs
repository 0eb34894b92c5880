/*
 * Runs a panel that slides in and out and hands touches and frame steps to the one active view.
 * TogglePanel starts a change, the panel tweens carry it out, and their callback ends it through
 * SelectorOpened or SelectorClosed. Between start and end the selector holds a registration with
 * FrameManager. A finger reaches the views through the dragging placement model, which turns its
 * movement into scrolling. Init must run before the views are used, because it gives them their
 * parent, and SetView must then choose one, since none is active until then.
 */
namespace Marrowvale.Game.Scene;

/// <summary>The slide-out strip from which parts are pulled into the world. It has tabs, of which one shows.</summary>
public class UniversalSelectorBase : InteractableObject
{
    public float m_CloseTime;
    public Node m_PanelTransform = null!;
    public Node m_DragTransform = null!;

    protected readonly List<UniversalSelectorView> m_Views = [];
    protected UniversalSelectorView? m_ActiveView;
    protected bool m_Opened;

    /// <summary>For a subclass to count down, if it wants to close by itself.</summary>
    protected float m_AutoCloseTime;

    /// <summary>
    /// The hash gives each selector a key of its own, so that one finishing its slide does not
    /// release another's registration.
    /// </summary>
    private string FrameKey => "panel_" + this.HashKey();

    public override void Init()
    {
        // Emptied first, so that a second Init doesn't list the same views twice.
        m_Views.Clear();
        RunChilds<UniversalSelectorView>(m_Views.Add);
        m_Views.ForEach(view => view.SetParent(this));
        ResetViews();
        base.Init();
        // Starts with the panel switched off and no frame registration, without playing a tween.
        SelectorClosed();
    }

    public override void OnFrame() => m_ActiveView?.Process();

    public override void OnPhysicsStep() => m_ActiveView?.FixedProcess();

    public override void OnDeactivate() => SafeRun(SelectorClosed);

    /// <summary>
    /// The manager may already be gone at teardown, hence OrNull.
    /// </summary>
    public override void OnTearDown() => FrameManager.Instance.OrNull()?.Unregister(FrameKey);

    public override void ResetState()
    {
        base.ResetState();
        ResetViews();
    }

    public override void ActionDown(Vec3 mousePosition, int index) => m_ActiveView?.ActionDown(mousePosition, index);

    public override void ActionStay(Vec3 mousePosition) => m_ActiveView?.ActionStay(mousePosition);

    public override void ActionUp(Vec3 mousePosition) => m_ActiveView?.ActionUp(mousePosition);

    public void WindowDisplace(float dx, float dy) => m_ActiveView?.WindowDisplace(dx, dy);

    public void ResetWindowPosition() => m_ActiveView?.ResetWindowPosition();

    public void SetView(int index)
    {
        // An index outside the list gives null rather than an exception. With three views,
        // SetView(3) leaves no active view and hides all three.
        m_ActiveView = m_Views.ElementAtOrDefault(index);
        m_Views.ForEach(view => view.SetVisible(view == m_ActiveView));
    }

    public bool IsOpened() => m_Opened;

    public void RefreshTimeToClose() => m_AutoCloseTime = m_CloseTime;

    public virtual void SelectorOpening()
    {
        // The flag changes when the slide starts, not when it ends, so a toggle in mid-slide
        // reverses the direction.
        m_Opened = true;
        SetPanel(true);
        FrameManager.Instance.Register(FrameKey);
    }

    public virtual void SelectorClosing()
    {
        m_Opened = false;
        // The panel stays switched on while it slides out. Only SelectorClosed switches it off.
        FrameManager.Instance.Register(FrameKey);
    }

    public virtual void SelectorOpened() => FrameManager.Instance.Unregister(FrameKey);

    public virtual void SelectorClosed()
    {
        FrameManager.Instance.Unregister(FrameKey);
        SetPanel(false);
    }

    public virtual void SetPanel(bool enable) { }

    public virtual void TogglePanel()
    {
        var opening = !m_Opened;
        if (opening)
        {
            // Entries are put in place before the panel shows, so that they aren't seen moving
            // into position.
            m_ActiveView?.RefreshEntitiesPositions(fast: true);
            SelectorOpening();
        }
        else
        {
            SelectorClosing();
        }
        // The closing step depends on the tween's callback. A selector needs a
        // UniversalSelectorPanelTween below it, or neither end handler runs here and the frame
        // registration stays.
        RunChilds<UniversalSelectorPanelTween>(tween =>
            tween.TweenPanel(opening, opening ? SelectorOpened : SelectorClosed)
        );
        RefreshTimeToClose();
    }

    public virtual void OpenPanel()
    {
        if (!m_Opened)
        {
            TogglePanel();
        }
    }

    public virtual void ClosePanel()
    {
        if (m_Opened)
        {
            TogglePanel();
        }
    }

    /// <summary>The selector rides with the camera, so its bodies change size in a zoom.</summary>
    public void OrthoSizeChanged() =>
        RunChilds<PhysicsBody>(body =>
        {
            (body as PhysicsPolygon)?.ConvertPolygon();
            // A polygon is converted before its body is refreshed, so the refresh sees the new
            // shape. For other bodies the cast gives null and only the refresh runs.
            body.Refresh();
        });

    private void ResetViews()
    {
        // Until the next SetView, input and frame steps go nowhere, because each call is made
        // through a null check.
        m_ActiveView = null;
        m_Views.ForEach(view => view.Reset());
    }
}

/// <summary>How a selector's panel comes and goes. This one takes no time and moves nothing; stations bring their own.</summary>
public class UniversalSelectorPanelTween : AdvancedBehaviour_Old
{
    public Vec3 m_ShowPosition;
    public Vec3 m_HidePosition;
    public Node? m_Panel;
    public TweenPosition? m_PanelTween;

    /// <summary>
    /// An override must invoke the callback when its motion ends, since the selector finishes
    /// opening or closing there.
    /// </summary>
    public virtual void TweenPanel(bool open, NoArgumentDelegate? callback) => callback?.Invoke();

    public virtual void TweenPanelInstant(bool open) { }
}

/// <summary>Lets a selector's panel take a finger.</summary>
public class UniversalSelectorBehaviourModel : BehaviourModelBase
{
    public UniversalSelectorBehaviourModel() =>
        Add(PlacementStates.InputDown, typeof(UniversalSelectorDraggingPlacementModel));
}

/// <summary>A finger on a selector's panel: the panel stays, and its row scrolls.</summary>
public class UniversalSelectorDraggingPlacementModel : StandardDynamicPlacementModel
{
    private Vec3 m_StartDragPosition;

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        RunChilds<UniversalSelectorBase>(selector => selector.ActionDown(worldPos, index));
        m_StartDragPosition = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        RunChilds<UniversalSelectorBase>(selector => selector.ActionStay(worldPos));
        ProcessMovement(worldPos);
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        RunChilds<UniversalSelectorBase>(selector => selector.ActionUp(worldPos));
        // The view hears of the release first; only then does the parent replace this model with
        // the idle one.
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    public virtual void ProcessMovement(Vec3 position)
    {
        // The scale turns world distance into the panel's own units. With an initial size of 10
        // and a current size of 5 it is 2, so a finger moving 0.3 to the left gives a step of
        // -0.6, and the row scrolls on by 0.6.
        var step = (position - m_StartDragPosition) * CameraControll.Instance.GetOrthoFinalScale();
        // Moved along each time, so that a step covers only the distance since the last call.
        m_StartDragPosition = position;
        RunChilds<UniversalSelectorBase>(selector => selector.WindowDisplace(-step.X, -step.Y));
    }
}

/// <summary>A selector's tab button.</summary>
public class UniversalSelectorViewButton : PushUpInsideInteractable
{
    public UniversalSelectorBase m_Base = null!;
    public Node m_Selected = null!;
    public Node m_NotSelected = null!;
    public Node m_Icon = null!;
    public Vec3 m_SelectedIconDisplace;

    public override void Init()
    {
        base.Init();
        SetSelected(false);
    }

    public virtual void SetSelected(bool selected)
    {
        // Exactly one of the two nodes is active after each call.
        m_Selected.SetActive(selected);
        m_NotSelected.SetActive(!selected);
        m_Icon.LocalPosition = selected ? m_SelectedIconDisplace : Vec3.Zero;
    }

    public virtual int GetViewType() => 0;
}
