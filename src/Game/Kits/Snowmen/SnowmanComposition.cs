namespace Marrowvale.Game.Kits;

/// <summary>The pedestal that lifts a snowman into the station, where its parts come apart, and lowers it as one thing.</summary>
public class SnowmanComposition : CompositorCompositionRoot
{
    private const float RisingSpeed = 1.4f;
    private const float SinkingSpeed = 1;

    private static readonly SnowmanViewType[] Face =
    [
        SnowmanViewType.Eyes,
        SnowmanViewType.Mouth,
        SnowmanViewType.Nose,
    ];

    /// <summary>The lift; its clip runs from up to down.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public SnowmanConstructorSH m_Holder = null!;
    public Template? m_SnowmanSource;
    public Node? m_DisplaceTransform;
    public SnowmanDome m_Dome = null!;

    private Compositor? m_Compositor;
    private AudioElement? m_LiftAudio;
    private bool _moving;

    /// <summary>A lift whose floor was switched off has jumped to its end without a word.</summary>
    public override void OnActivate()
    {
        if (_moving)
        {
            this.AtEndOfFrame(() => EndAnimation(m_Animation.GetLastState()));
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Animation.Play(true, fast: true);
        m_Animation.SetAnimationEndMethod(EndAnimation);
        RefreshTemplateParts();
        ShowDome(down: true, fast: true);
    }

    public override void SetAllPhysicsOnMovingStart()
    {
        base.SetAllPhysicsOnMovingStart();
        SetPartsStatic(true);
    }

    public override void SetPhysicsInsideComposition(bool inside)
    {
        if (inside)
        {
            SetPartsStatic(false);
            m_Holder.CreatePartsIfPossible();
        }

        EnableBodies(Node, body => body.IsSnowmanShape() || body is CompositorConnectionPhysicsCircle == inside);
        RefreshBodies();
        if (!inside)
        {
            RunChilds<SnowmanCompositionRootingCore>(core => core.DoSnowman());
        }
    }

    public override void StartCompositor(Compositor c, Node parent)
    {
        m_Compositor = c;
        MoveLift(down: false, RisingSpeed);
        base.StartCompositor(c, parent);
        RunChilds<SnowmanCompositionRootingCore>(core => core.DoParts());
        m_Holder.CreatePartsIfPossible();
    }

    public override void StopCompositor()
    {
        // Parts that are still sliding report to the station when they arrive.
        RunChilds<CompositorObjectBehaviourModel>(part => part.InstantFinalization());
        base.StopCompositor();
        MoveLift(down: true, SinkingSpeed);
        RefreshTemplateParts();
        if (IsCompleted())
        {
            m_Holder.RemoveTemplateParts();
        }
    }

    public void EndAnimation(bool downPosition)
    {
        _moving = false;
        if (!downPosition)
        {
            m_Compositor?.StartCompositorEnd();
        }

        ShowDome(downPosition, fast: false);
        SetPhysicsInsideComposition(!downPosition);
        StaticRunChilds<PhysicsBody>(m_Holder, body => body.Refresh());
        m_LiftAudio?.Pause(true);
    }

    public Compositor? GetCompositor() => m_Compositor;

    public bool IsCompleted() => HasReal(type => type == SnowmanViewType.Body);

    public bool IsBodyTemplate() => !IsCompleted();

    public bool HasExceptBody() => HasReal(type => type != SnowmanViewType.Body);

    /// <summary>How many of eyes, mouth and nose it has.</summary>
    public int GetStars() => Face.Count(feature => HasReal(type => type == feature));

    /// <summary>Outlines what is missing; of parts that hang in the air, only the body that they need.</summary>
    public void RefreshTemplateParts()
    {
        var needsBody = IsBodyTemplate();
        var hasOthers = HasExceptBody();
        RunChilds<SnowmanCompositionTemplatePartMaterial>(outline =>
            outline.SetVisible(needsBody && (!hasOthers || outline.IsBody()))
        );
    }

    private bool HasReal(Predicate<SnowmanViewType> wanted) =>
        Array.Exists(GetAllBelow<SnowmanObjectType>(), part => !part.m_Template && wanted(part.m_Type));

    private void SetPartsStatic(bool isStatic) =>
        StaticRunChilds<SnowmanCompositorAnimatorBase>(m_Holder, animator => animator.SetStatic(isStatic));

    private void ShowDome(bool down, bool fast)
    {
        var shown = down && !IsCompleted() && GetStars() > 0;
        m_Dome.SetView(shown ? SnowmanDomeView.VISIBLE : SnowmanDomeView.NOT_VISIBLE, fast);
    }

    private void MoveLift(bool down, float speed)
    {
        _moving = true;
        m_Animation.SetSpeed(speed);
        m_Animation.Play(down, fast: false);
        m_LiftAudio ??= SoundManager.Instance.CreateAudioLoop(CastleSounds.GateLoop, Node, inGame: false);
        m_LiftAudio?.Pause(false);
    }
}

/// <summary>The glass that keeps fingers off a face that has no body yet.</summary>
public class SnowmanDome : AdvancedBehaviour_Old
{
    private const float RaisedBy = 3;
    private const float FaintestAlpha = 0.01f;

    public Node m_DomePhysics = null!;
    public Node m_DomeGraphics = null!;

    private Vec3 cPosition;
    private Vec3 posVisible;
    private Vec3 posInvisible;
    private float m_PrevAlpha = -1;
    private bool m_DomeVisible;

    // Kept relative to the pedestal, which may still be moved into place after this.
    public override void OnCreate()
    {
        posVisible = cPosition = m_DomeGraphics.LocalPosition;
        posInvisible = cPosition + Vec3.Up * RaisedBy;
    }

    public void SetView(SnowmanDomeView view, bool fast)
    {
        m_DomeVisible = view != SnowmanDomeView.NOT_VISIBLE;
        m_DomeGraphics.SetActive(m_DomeVisible);
        m_DomeGraphics.LocalPosition = m_DomeVisible ? posVisible : posInvisible;
        foreach (var body in m_DomePhysics.GetAllBelow<PhysicsBody>())
        {
            body.EnableBy(m_DomeVisible, this.HashKey());
            body.Refresh();
        }
    }

    public void SetGlassAlpha(float a)
    {
        if (a == m_PrevAlpha)
        {
            return;
        }

        m_DomeGraphics.SetActive(a > FaintestAlpha);
        foreach (var glass in m_DomeGraphics.GetAllBelow<Drawable>())
        {
            glass.OwnMaterial.Colour = Rgba.White.WithAlpha(a);
        }
        m_PrevAlpha = a;
    }
}

/// <summary>Lets a snowman be touched as one thing, or part by part.</summary>
public class SnowmanCompositionRootingCore : InteractableObject
{
    /// <summary>Where glasses wait while they are off the face.</summary>
    public Node m_FaceTransform = null!;
    public CharacterFaceTrigger? m_FaceTrigger;

    public override void PostLoad()
    {
        base.PostLoad();
        DoSnowman();
    }

    public override void PreSave() { }

    public override void PostSave() { }

    public void DoParts()
    {
        MoveFaceOnHead();
        EngineLog.Info("DoParts snowmen");
        SnowmanShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, null);
        SetRootedForDisplacement(null);
    }

    public void DoSnowman()
    {
        Log.Info("DoSnowman");
        SnowmanShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, Node);
        SetRootedForDisplacement(Node);
    }

    public void SetRootedForDisplacement(Node? d) => SnowmanShapes.SetRoots(Node, PhysicsBodyType.Click, d);

    public void MoveFaceOnHead()
    {
        if (FindFace() is { } face)
        {
            Array.ForEach(m_FaceTransform.GetAllBelow<FaceMount>(), face.FastMount);
        }
    }

    public void MoveFaceToObject()
    {
        if (FindFace() is not { } face || face.GetMounted() is not { } glasses)
        {
            return;
        }

        face.UnMountForced(glasses);
        var owner = glasses.GetParentObject()!.Node;
        owner.LocalPosition = Vec3.Zero;
        owner.LocalRotation = Quat.Identity;
        owner.LocalScale = Vec3.One;
        StaticRun<BehaviourModelBase>(
            owner,
            behaviour =>
            {
                behaviour.UnLockForced();
                behaviour.CreatePlacementModel("");
            }
        );
    }

    private CharacterFaceTrigger? FindFace()
    {
        if (m_FaceTrigger == null)
        {
            RunChildsObjectScope<CharacterFaceTrigger>(face => m_FaceTrigger = face);
        }
        return m_FaceTrigger.OrNull();
    }
}

/// <summary>Whether the glass dome is down.</summary>
public enum SnowmanDomeView
{
    VISIBLE = 0,
    NOT_VISIBLE = 1,
}

/// <summary>Where the back and front layers of a snowman's parts are gathered.</summary>
public class SnowmanCompositorRooting : InteractableObject
{
    public Node BackRoot = null!;
    public Node FrontRoot = null!;
}

/// <summary>A snowman's part, whose layers go behind and before the whole snowman.</summary>
public class SnowmanCompositorSnapper : LayeredCompositorSnapper
{
    protected override (Node Back, Node Front)? RootsOf(ObjectBase carrier) =>
        carrier.Get<SnowmanCompositorRooting>() is { } snowman ? (snowman.BackRoot, snowman.FrontRoot) : null;
}
