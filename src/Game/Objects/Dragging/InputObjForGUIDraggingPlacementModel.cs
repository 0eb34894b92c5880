using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Objects;

/// <summary>The drag of every ordinary thing; one that fits the tray shrinks over it and stays there when let go.</summary>
public class InputObjForGUIDraggingPlacementModel : StandardDraggingPlacementModel
{
    private const float TrayEdgeShare = 0.15f;
    private const float TrayScrollSpeed = 4;

    /// <summary>The object has its tray look: small, and out of reach of other bodies.</summary>
    protected bool m_Gui;

    private readonly List<PhysicsBody> _tracking = [];

    protected ObjectToGUIBase? TrayItem => m_Parent.Get<ObjectToGUIBase>();

    protected bool m_HasObjForGUI => TrayItem != null;

    protected bool IsOverTray => TrayItem is { m_InGui: true };

    public override void Construct()
    {
        base.Construct();
        if (IsOverTray)
        {
            MoveToGui();
        }
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        if (m_HasObjForGUI)
        {
            RefreshActionAnimation();
        }
    }

    public override void InputActionUp(Vec2 worldPos)
    {
        base.InputActionUp(worldPos);
        if (m_HasObjForGUI)
        {
            GuiCharacterFinalization();
        }
    }

    public override void InstantFinalization()
    {
        // The object lands in the world, so the tray has to let go of it too.
        if (TrayItem is { m_InGui: true } item)
        {
            item.MoveObjectToGame();
        }

        base.InstantFinalization();
    }

    /// <summary>An instrument has moved, so others may be near enough to dance.</summary>
    public override void Destruct()
    {
        base.Destruct();
        if (m_HasObjForGUI && m_Parent.Node.GetBelow<InstrumentAM>() != null)
        {
            m_Parent.SafeRun(() => RegisterManager.Find<MusicBandLogic>()?.RefreshDancingOutside());
        }
    }

    /// <summary>Over the tray, the screen's edges scroll the row instead of the island.</summary>
    public override void MoveCamera(Vec3 worldPos)
    {
        if (!IsOverTray)
        {
            base.MoveCamera(worldPos);
            return;
        }

        var x = CameraControll.Instance.WorldToViewportPoint(worldPos).X;
        var push = (x - Math.Clamp(x, TrayEdgeShare, 1 - TrayEdgeShare)) / TrayEdgeShare;
        if (push != 0)
        {
            var tray = CharacterSelection.Instance;
            tray.WindowDisplace(tray.m_WindowPosition + push * TrayScrollSpeed * Clock.Delta, drag: true);
        }
    }

    public virtual void OrthoSizeChanged()
    {
        if (m_Gui)
        {
            TweenToGui();
        }
    }

    public virtual void TweenToGui() => ScaleTo(TrayItem?.GetSelectionScale(drag: true) ?? Vec3.One);

    public virtual void MoveToGui()
    {
        if (m_HasObjForGUI)
        {
            m_Gui = true;
            TweenToGui();

            // A body that is switched off forgets what it was looking out for.
            var bodies = GetTransform().GetAllBelow<PhysicsBody>(includeInactive: true);
            _tracking.AddRange(bodies.Where(body => body.m_CollisionTracking));
            GetTransform().EnableBodies(false, CharacterSelection.BodyKey);
        }
    }

    public virtual void MoveToGame()
    {
        if (m_HasObjForGUI)
        {
            m_Gui = false;
            ScaleTo(Vec3.One);
            GetTransform().EnableBodies(true, CharacterSelection.BodyKey);
            _tracking
                .FindAll(body => body != null)
                .ForEach(body => body.StartCollisionTracking(body.m_CollisionTrackingType));
            _tracking.Clear();
        }
    }

    public virtual void GuiCharacterFinalization()
    {
        if (IsOverTray)
        {
            Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.Selector));
            CharacterSelection.Instance.RefreshGuiCharacterPositions(fast: false);
        }
    }

    private void ScaleTo(Vec3 scale) =>
        TweenAdaptive
            .Begin(GetTransform())
            .LocalScale(scale, PoseSeconds, fastFlips: true)
            .FinishMethod(AllTweensFinished)
            .Go();
}
