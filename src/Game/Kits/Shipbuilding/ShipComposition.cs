namespace Marrowvale.Game.Kits;

/// <summary>The dock that lifts a ship into the station, where its parts come apart, and lowers it as one thing.</summary>
public class ShipComposition : CompositorCompositionRoot
{
    private const float RisingSpeed = 1.4f;
    private const float SinkingSpeed = 1;

    /// <summary>The lift; its clip runs from up to down.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public ShipConstructorSH m_Holder = null!;

    /// <summary>Takes the touches of an unfinished ship.</summary>
    public Node m_DisplaceTransform = null!;

    private Compositor? m_Compositor;
    private AudioElement? m_LiftAudio;
    private bool m_Moving;

    /// <summary>A lift whose floor was switched off has jumped to its end without a word.</summary>
    public override void OnActivate()
    {
        if (m_Moving)
        {
            this.AtEndOfFrame(FinishBrokenRide);
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Animation.Play(true, fast: true);
        m_Animation.SetAnimationEndMethod(EndAnimation);
        RefreshTemplateParts();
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

        RouteTouches(inside);
        EnableBodies(Node, body => body.IsShipShape() || body is CompositorConnectionPhysicsCircle == inside);
        if (inside)
        {
            RunChilds<ShipCompositionTemplatePartMaterial>(outline => outline.SetVisible(true));
        }

        RefreshBodies();
        if (!inside)
        {
            RunChilds<ShipCompositionRootingCore>(core => core.DoShip());
        }
    }

    public override void StartCompositor(Compositor c, Node parent)
    {
        m_Compositor = c;
        MoveLift(down: false, RisingSpeed);
        m_Holder.SyncClutchesToShip(editing: true, fast: true);
        base.StartCompositor(c, parent);
        StartLiftAudio();
        RunChilds<ShipCompositionRootingCore>(core => core.DoParts());
    }

    public override void StopCompositor()
    {
        // Parts that are still sliding report to the station when they arrive, and call the clutches.
        RunChilds<CompositorObjectBehaviourModel>(part => part.InstantFinalization());
        base.StopCompositor();
        MoveLift(down: true, SinkingSpeed);
        RefreshTemplateParts();
        if (IsCompleted())
        {
            m_Holder.RemoveTemplateParts();
        }

        StartLiftAudio();
    }

    public void EndAnimation(bool downPosition)
    {
        m_Moving = false;
        if (!downPosition)
        {
            m_Compositor?.StartCompositorEnd();
        }

        SetPhysicsInsideComposition(!downPosition);
        StaticRunChilds<PhysicsBody>(m_Holder, body => body.Refresh());
        m_Holder.SyncClutchesToShip(editing: !downPosition, fast: false);
        m_LiftAudio?.Pause(true);
    }

    public Compositor? GetCompositor() => m_Compositor;

    /// <summary>Whether it has a real body and some other real part, and so may fly.</summary>
    public bool IsCompleted() => !IsBodyTemplate() && HasExceptBody();

    public bool IsBodyTemplate() => !HasReal(type => type == ShipViewType.Body);

    public bool HasExceptBody() => HasReal(type => type != ShipViewType.Body);

    /// <summary>Outlines what is missing; of parts that hang in the air, only the body that they need.</summary>
    public void RefreshTemplateParts()
    {
        var hasBody = !IsBodyTemplate();
        var hasOthers = HasExceptBody();
        RunChilds<ShipCompositionTemplatePartMaterial>(outline =>
            outline.SetVisible(!hasOthers || (!hasBody && outline.IsBody()))
        );
    }

    /// <summary>Decides what a finger on the ship takes: one part, the whole ship, or only its chains.</summary>
    public void RouteTouches(bool inside)
    {
        if (m_Holder.GetAnySnappedSnapper() is not ShipCompositionRootSnapper ship)
        {
            return;
        }

        if (inside || IsCompleted())
        {
            ship.SetPhysicsSingleRooted(!inside);
        }
        else
        {
            ship.SetRootedForDisplacement(m_DisplaceTransform);
        }
    }

    private bool HasReal(Predicate<ShipViewType> wanted) =>
        Array.Exists(GetAllBelow<ShipObjectType>(), part => !part.m_Template && wanted(part.m_Type));

    private void SetPartsStatic(bool isStatic) =>
        StaticRunChilds<ShipCompositorAnimatorBase>(m_Holder, animator => animator.SetStatic(isStatic));

    private void MoveLift(bool down, float speed)
    {
        m_Moving = true;
        m_Animation.SetSpeed(speed);
        m_Animation.Play(down, fast: false);
    }

    private void FinishBrokenRide() => EndAnimation(m_Animation.GetLastState());

    private void StartLiftAudio()
    {
        m_LiftAudio ??= SoundManager.Instance.CreateAudioLoop(CastleSounds.GateLoop, Node, inGame: false);
        m_LiftAudio?.Pause(false);
    }
}

/// <summary>Where the back and front layers of a ship's parts are gathered.</summary>
public class ShipCompositorRooting : InteractableObject
{
    public Node BackRoot = null!;
    public Node FrontRoot = null!;
}

/// <summary>Lets a ship be washed and worked on as one thing, or part by part.</summary>
public class ShipCompositionRootingCore : ShipCompositorRooting
{
    public override void PostLoad()
    {
        base.PostLoad();
        DoShip();
    }

    public void DoShip()
    {
        // A passenger's patches are its own, and leave with it.
        var slots = Array.FindAll(
            GetAllBelow<Putos>(),
            slot => StaticGetParentObject(slot.Node)!.Node.Has<ShipObjectType>()
        );
        Run<BubblesEffect>(foam => foam.TakeEntities(slots));
        ShipShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, Node);
    }

    public void DoParts()
    {
        Run<BubblesEffect>(foam =>
        {
            foam.RemoveAllEntities();
            foam.ForgetEntities();
            foam.RefreshParticles();
        });
        ShipShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, null);
    }
}

/// <summary>Lets a ship be docked or parked, and counts it for as long as it is out of the station.</summary>
public class ShipCompositionRootSnapper : Snapper
{
    private static ShipRegistrator? Fleet => RegisterManager.Find<ShipRegistrator>();

    public override void PostLoad()
    {
        base.PostLoad();
        SetPhysicsSingleRooted(true);

        // The dock may have had its turn already, and an unfinished ship must stay in its chains.
        SceneObjectHelper.GetParent<ShipComposition>(Node)?.RouteTouches(inside: false);
        RegisterShip(GetSnapperHolder());
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        Fleet?.Unregister(this.HashKey());
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        RegisterShip(snapperHolder);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        RegisterShip(null);
    }

    public void RegisterShip(SnapperHolder? holder)
    {
        if (holder is ShipConstructorSH)
        {
            Fleet?.Unregister(this.HashKey());
        }
        else
        {
            Fleet?.Register(this.HashKey(), Node);
        }
    }

    /// <summary>On, a finger on any part takes the ship; off, it takes that part.</summary>
    public void SetPhysicsSingleRooted(bool on)
    {
        if (on)
        {
            ShipShapes.SetRoots(Node, PhysicsBodyType.Click, Node);
        }
        else
        {
            RunChilds<ShipObjectType>(part => part.SetRooted());
        }
    }

    public void SetRootedForDisplacement(Node t) => ShipShapes.SetRoots(Node, PhysicsBodyType.Click, t);
}
