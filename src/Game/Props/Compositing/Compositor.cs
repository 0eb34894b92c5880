namespace Marrowvale.Game.Props;

/// <summary>A construction station: takes the camera to something being built and offers parts for it.</summary>
public class Compositor : UniversalSelectorBase
{
    /// <summary>The key under which a kit switches bodies off and hides GUI elements.</summary>
    public const string Owner = "Composer";

    private const float SlideInDelay = 0.6f;
    protected const float SlideOutDelay = 0.1f;
    private const int NoType = -1;
    private const float RevealDelay = 1.5f;
    private const float RevealSeconds = 1;

    /// <summary>The camera's size inside the station.</summary>
    public float m_Zoom;
    public float m_ZoomDelayIn = 2;
    public float m_ToCompositorMoverDelay = 0.2f;
    public float m_ToGameMoverDelay = 1;

    /// <summary>How far a part reaches for a slot, as it looks before any zoom.</summary>
    public float m_CircleRadius;
    public Node m_LeftCentrise = null!;
    public Node m_RightCentrise = null!;
    public float m_BackToGameXOffset;
    public int m_ActiveType = NoType;
    public string m_GuiElementsName = "";

    /// <summary>What is being built; null while the station is closed.</summary>
    [Transient]
    public CompositorCompositionRoot? m_Composition;

    private AudioElement? m_Music;

    public override void Init()
    {
        base.Init();
        ShowCompositorGui(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        ShowCompositorGui(false);
    }

    public override void PreSave()
    {
        if (m_Composition != null)
        {
            StopCompositor();
        }
        base.PreSave();
    }

    public override void TogglePanel()
    {
        base.TogglePanel();
        if (!m_Opened)
        {
            CameraControll.Instance.ChangeZoomer<CameraZoomerOut>();
            return;
        }

        var zoomer = CameraControll.Instance.ChangeZoomer<CameraZoomerIn>();
        zoomer.SetDelay(m_ZoomDelayIn);
        zoomer.SetZoom(m_Zoom);
        SetRadiusForWork();
    }

    /// <summary>Opens the station, unless any is open. Bringing the composition in is up to each kit.</summary>
    public virtual bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!TryEnter(root, cameraPoint))
        {
            return false;
        }

        PlaySlide(SlideInDelay);
        ShowCompositorGui(true);
        return true;
    }

    /// <summary>The composition has arrived.</summary>
    public virtual void StartCompositorEnd()
    {
        if (m_Music == null)
        {
            m_Music = SoundManager.Instance.CreateAudioLoop(VikingSounds.ConstructorMusic, Node.Parent!, inGame: false);
        }
        m_Music?.Pause(false);
    }

    public virtual CameraPointMover CreateCameraPointMover() => CameraControll.Instance.ChangeMover<CameraPointMover>();

    public virtual void StopCompositor()
    {
        if (m_Composition == null)
        {
            return;
        }

        var composition = m_Composition;
        m_Music.OrNull()?.Pause(true);
        Run<CompositorFakeDialog>(dialog => dialog.DestroyNow());
        InputProcess.Instance.ForceAllUpSoft();
        ClosePanel();
        GuiElementsManager.Instance.SetElementStatus(GuiKeys.Dock, Owner, false);
        PlaySlide(SlideOutDelay);
        CameraControll.Instance.Run<CameraPointMover>(mover =>
        {
            mover.MoveToGame();
            mover.SetDelay(m_ToGameMoverDelay);
        });
        ShowCompositorGui(false);
        composition.StopCompositor();
        m_Composition = null;
        m_ActiveView = null;
    }

    /// <summary>Shows the parts of one type.</summary>
    public virtual void SetActiveType(int type)
    {
        if (type == m_ActiveType)
        {
            return;
        }

        m_ActiveType = type;
        RunChilds<UniversalSelectorViewButton>(button => button.SetSelected(button.GetViewType() == type));
        SetView(type);
        ResetWindowPosition();
    }

    /// <summary>A part has just been pulled out of the selector.</summary>
    public virtual void EjectObject(Node part) { }

    public virtual void ShowCompositorGui(bool visible) =>
        GuiElementsManager.Instance.SetElementStatus(m_GuiElementsName, Owner, !visible);

    /// <summary>A part has gone into a slot.</summary>
    public virtual void OnSnap() { }

    /// <summary>A part has left its slot.</summary>
    public virtual void OnSnapRelease() { }

    public CompositorCompositionRoot? GetComposition() => m_Composition;

    public void SetGuiElementsName(string name) => m_GuiElementsName = name;

    public void SetRadiusFor(Node t)
    {
        var radius = m_CircleRadius / CameraControll.Instance.GetInitialOrthoSize() * m_Zoom;
        StaticRunChilds<CompositorConnectionPhysicsCircle>(t, circle => circle.SetRadius(radius));
    }

    /// <summary>The middle of the room that the station's buttons leave free.</summary>
    public Vec3 GetCentrisePosition()
    {
        StaticRunChilds<PhysicsButtonRect>(m_LeftCentrise, rect => rect.Refresh());
        StaticRunChilds<PhysicsButtonRect>(m_RightCentrise, rect => rect.Refresh());
        return (m_LeftCentrise.Position + m_RightCentrise.Position) / 2;
    }

    /// <summary>The whole opening but for the station's own GUI and its sound, which some kits bring in later.</summary>
    protected bool TryEnter(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (Stage.Find<CompositorFakeDialog>() != null)
        {
            return false;
        }

        Node.Add<CompositorFakeDialog>().SetCompositor(this);
        m_Composition = root;
        OpenPanel();
        GuiElementsManager.Instance.SetElementStatus(GuiKeys.Dock, Owner, true);
        var mover = CreateCameraPointMover();
        mover.SetTargetPosition(cameraPoint.Position.XY);
        mover.SetBackToGameXOffset(m_BackToGameXOffset);
        mover.SetDelay(m_ToCompositorMoverDelay);
        CharacterSelection.Instance.ClosePanel();
        InputProcess.Instance.ForceAllUpHard();
        return true;
    }

    /// <summary>The opening of kits that lift their work up, and show their GUI only when it is nearly there.</summary>
    /// <param name="root">The work.</param>
    /// <param name="cameraPoint">Where the view goes.</param>
    /// <param name="destination">Where the work goes.</param>
    /// <param name="initialType">The view to begin with.</param>
    /// <param name="shown">Runs once that view is selected.</param>
    protected bool StartWithLift(
        CompositorCompositionRoot root,
        Node cameraPoint,
        Node destination,
        int initialType,
        Action shown
    )
    {
        if (!TryEnter(root, cameraPoint))
        {
            return false;
        }

        root.StartCompositor(this, destination);
        StartRoutine(RevealLater(initialType, shown));
        return true;
    }

    /// <summary>The routine of kits that show their GUI only when the lift is nearly up.</summary>
    /// <param name="initialType">The view to begin with.</param>
    /// <param name="shown">Runs once that view is selected.</param>
    protected IEnumerator RevealLater(int initialType, Action shown)
    {
        yield return Wait.Seconds(RevealDelay);
        if (m_Composition != null)
        {
            PlaySlide(SlideInDelay);
            ShowCompositorGui(true);
        }
        SelectAfresh(initialType);
        shown();
        yield return Wait.Seconds(RevealSeconds);
        RunChilds<PhysicsPolygon>(polygon => polygon.ConvertPolygon());
    }

    /// <summary>Shows a type's view even if it was the last one shown.</summary>
    protected void SelectAfresh(int type)
    {
        m_ActiveType = NoType;
        SetActiveType(type);
    }

    protected void SetRadiusForWork()
    {
        if (m_Composition != null)
        {
            SetRadiusFor(m_Composition.Node);
        }
    }

    protected void LightBackButton(bool on) => RunChilds<CompositorBackButtonGraphics>(look => look.SetOn(on));

    protected void PlaySlide(float delay) =>
        SoundManager.Instance.CreateAudio(VikingSounds.WoodSlide, delay, loop: false, Node.Parent!, inGame: false);
}

/// <summary>Marks the open station, and lets the back key close it like a dialog.</summary>
public class CompositorFakeDialog : GuiDialogBase
{
    public Compositor m_Compositor = null!;

    public override bool IsDialogOpened() => true;

    public override void CloseDialog()
    {
        if (m_Compositor.IsOpened())
        {
            m_Compositor.StopCompositor();
        }
    }

    public void SetCompositor(Compositor c) => m_Compositor = c;
}

/// <summary>Slides a station's selector in and out, and keeps it switched off while it is away.</summary>
/// <remarks>It must sit above the node that it slides, or it would never hear that it is wanted again.</remarks>
public class CompositorDock : GuiPhysicsBasedTweenDock
{
    public Compositor m_Compositor = null!;

    public override void SetVisible(bool visible)
    {
        if (visible)
        {
            m_Transform!.SetActive(true);
        }
        base.SetVisible(visible);
    }

    public override void OnFinish(bool visible)
    {
        if (visible)
        {
            m_Compositor.SelectorOpened();
            return;
        }

        m_Compositor.SelectorClosed();
        m_Transform!.SetActive(false);
    }
}

/// <summary>The tab that shows the parts of one type.</summary>
public class CompositorViewButton : UniversalSelectorViewButton
{
    public override void Do()
    {
        Node.PlayStationClick();
        ((Compositor)m_Base).SetActiveType(GetViewType());
    }
}

/// <summary>The button in the world that opens a kit's station.</summary>
public class DragonHouseComposeButton : PushUpInsideDoubleImageButton
{
    public CompositorCompositionRoot m_Composition = null!;
    public Compositor m_Compositor = null!;
    public Node m_CameraPoint = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void TouchExits(Vec3 mousePosition)
    {
        base.TouchExits(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void Do() => m_Compositor.StartCompositor(m_Composition, m_CameraPoint);
}

/// <summary>What the buttons of every station sound like.</summary>
public static class StationSounds
{
    public static void PlayStationClick(this Node button) =>
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, button, inGame: false);
}
