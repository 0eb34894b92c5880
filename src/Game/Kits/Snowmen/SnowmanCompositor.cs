using Tumbo.Helpers.Timers;

namespace Marrowvale.Game.Kits;

/// <summary>The station at which snowmen are built.</summary>
public class SnowmanCompositor : Compositor
{
    public const string GuiKey = "SnowmanCompositor";

    public Node m_CompositionDestination = null!;
    public SnowmanViewType m_InitialType;
    public SnowmanCompositorStars? m_Stars;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint) =>
        StartWithLift(root, cameraPoint, m_CompositionDestination, (int)m_InitialType, RefreshBackButton);

    public override void OnSnap() => RefreshBackButton();

    public override void OnSnapRelease() => RefreshBackButton();

    public void PostCreateParts() => SetRadiusForWork();

    public void RefreshBackButton()
    {
        if (m_Composition is SnowmanComposition snowman)
        {
            LightBackButton(snowman.IsCompleted());
        }
    }
}

/// <summary>Opens the snowman station.</summary>
public class SnowmanCompositorButton : DragonHouseComposeButton
{
    public SnapperHolder? m_Holder;
}

/// <summary>A snowman's part in the selector, which may have to wait for its day.</summary>
public class SnowmanCompositorTemplateEntity : UniversalSelectorEntityBase
{
    public Template m_Template = null!;
    public float m_ParticlesScale = 1;
    public bool m_Locked = true;

    private SnowmanCompositorViewBase? m_Parent;
    private bool m_Pressed;

    public override bool IsPressed() => m_Pressed;

    public override bool CanSelect(Vec3 point) => base.CanSelect(point) && Get<EventTimer>()?.IsComplete() != false;

    public override Node Eject(int fingerIndex)
    {
        m_Pressed = true;
        return CompositorTemplateEntity.HandOut(this, m_Template, m_Parent!.GetCompositor(), fingerIndex);
    }

    public void DoLock(bool locked, bool silent)
    {
        m_Locked = locked;
        if (!locked && !silent)
        {
            CompositorTemplateEntity.Sparkle(this, m_ParticlesScale);
            Node.PlaySound(CastleSounds.MagicDust);
        }
    }

    public bool IsLocked() => m_Locked;

    public void UnPress() => m_Pressed = false;

    public void SetParent(SnowmanCompositorViewBase view) => m_Parent = view;
}

/// <summary>The row of the snowman station's selector that offers the parts of one type.</summary>
public class SnowmanCompositorViewBase : UniversalSelectorView
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        RunChilds<SnowmanCompositorTemplateEntity>(entry => entry.SetParent(this));
    }

    public Compositor GetCompositor() => (Compositor)m_Parent;

    public void PositionateEntities() => CompositorViewBase.LineUp(Node);
}

/// <summary>A tab of the snowman station.</summary>
public class SnowmanViewButton : CompositorViewButton
{
    public SnowmanViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
