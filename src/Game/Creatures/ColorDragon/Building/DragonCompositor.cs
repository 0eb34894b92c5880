namespace Marrowvale.Game.Creatures;

/// <summary>The station at which a dragon is put together and coloured, with a star for each kind of part that it has.</summary>
public class DragonCompositor : ColorCompositor
{
    public const string GuiKey = "DragonCompositor";

    private const float NearStation = 0.1f;

    /// <summary>Where the composition's parts live.</summary>
    public Node m_CompositionDestination = null!;
    public ColorComposition m_DragonComposition = null!;
    public DragonViewType m_InitialType;
    public ColorDragonCompositorStars m_Stars = null!;

    /// <summary>They glitter in the kit while the station is closed.</summary>
    public ParticleEmitter[] m_InsideParticles = [];

    private DragonComposition Kit => (DragonComposition)m_DragonComposition;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        PrepareParts(m_CompositionDestination);
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!base.StartCompositor(m_DragonComposition, cameraPoint))
        {
            return false;
        }

        m_DragonComposition.StartCompositor(this, m_CompositionDestination);
        SelectAfresh((int)m_InitialType);
        RefreshColor();
        RefreshRanking(manual: false);
        RefreshBackButton();
        return true;
    }

    public override void StartCompositorEnd()
    {
        base.StartCompositorEnd();
        RefreshBackButton();
    }

    public override void StopCompositor()
    {
        base.StopCompositor();
        Array.ForEach(m_InsideParticles, glitter => glitter.Emitting = true);
        SoundManager.Instance.CreateAudio(VikingSounds.Portalin, delay: 0, loop: false, Node.Parent!, inGame: false);
    }

    public override CameraPointMover CreateCameraPointMover()
    {
        var leaving = VikingSounds.LiftUp1;
        var mover = CameraControll.Instance.ChangeMover<CameraPointMoverWithAudio>();
        mover.SetAudioParams(leaving, VikingSounds.PortalOut, leaving, VikingSounds.LiftUp2, NearStation, 0);
        return mover;
    }

    public override void RefreshColorsInCompositorSelector()
    {
        if (Coloured is { } composition)
        {
            foreach (var pictures in m_MaterialColorTransforms)
            {
                StaticRunChilds<CompositorMaterialColor>(pictures, picture => composition.Colorify(picture.Node));
            }
        }
        base.RefreshColorsInCompositorSelector();
    }

    public override void EjectObject(Node part)
    {
        base.EjectObject(part);
        PrepareParts(part);
    }

    public override void OnSnap() => ShowProgress();

    public override void OnSnapRelease() => ShowProgress();

    public void RefreshRanking(bool manual) =>
        m_Stars.SetCount(Kit.GetNotTemplatePartsCount(includeAdditionals: false), manual);

    public void RefreshBackButton() => LightBackButton(Kit.IsCompleted());

    /// <summary>Takes away the shapes by which only a finished dragon feels other things.</summary>
    public void PrepareParts(Node parts)
    {
        foreach (var shape in parts.GetAllBelow<CompositorClickPhysicsCapsule>())
        {
            if (shape.m_BodyType == PhysicsBodyType.DynamicInteraction)
            {
                shape.DestroyNow();
            }
        }
    }

    /// <summary>A dragon has just come apart.</summary>
    public void PostCreateParts()
    {
        SetRadiusFor(m_DragonComposition.Node);
        PrepareParts(m_CompositionDestination);
        RefreshRanking(manual: false);
    }

    private void ShowProgress()
    {
        RefreshRanking(manual: true);
        RefreshBackButton();
    }
}

/// <summary>Marks a picture of a dragon part in the selector, which is painted like the part itself.</summary>
public class DragonMaterialColor : CompositorMaterialColor;
