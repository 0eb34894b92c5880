/*
 * Flies a bee to a flower and keeps it there while it drinks. In flight, Construct claims a
 * target, and FixedUpdate steers, checks the distance and hangs the bee under the target before
 * Land creates the resting state. That state takes the flower from the node's parent, registers
 * the bee anew and times the drink. Subclasses can change the target, the landing distance, the
 * resting state and what follows the drink.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee claims a free flower and flies to it.</summary>
public class BeeFlowerPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float PatienceSeconds = 15;
    private const float CirclingRadius = 1.5f;

    protected float m_Time;

    protected virtual float LandingDistance => 0.1f;

    public override void Construct()
    {
        if (ChooseTarget() is not { } target)
        {
            // Without a claim m_Target is not set here, which is why FixedUpdate and
            // InstantFinalization test it for null.
            Interupt(null);
            return;
        }
        m_Target = target;
        ZigZagConstruct();
    }

    /// <summary>
    /// Far off, the bee heads for points scattered around the target; once m_NearState is set, it
    /// heads for the target itself.
    /// </summary>
    public override Vec3 GetRandomPoint() =>
        m_NearState ? m_Target.Position : m_Target.Position + Vectors.RandomNormal() * CirclingRadius;

    public override void FixedUpdate()
    {
        m_Time += Clock.PhysicsDelta;
        // Tested before the base step and the landing, since both need a target. The time counts
        // from the start of the flight, near state included.
        if (m_Time > PatienceSeconds || m_Target == null)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(LandingDistance, m_Target.Position))
        {
            // Must come before Land: the resting state slides to local zero and registers the
            // parent node, so both depend on this parent.
            GetTransform().SetParent(m_Target);
            Land();
        }
    }

    public override void InstantFinalization()
    {
        if (m_Target != null)
        {
            JumpOnto(m_Target);
            this.FinalizeAs(RestingState);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        // Gives the claim back however the flight ended. After a landing, the resting state's own
        // RegisterBee call takes the flower again.
        RegisterManager.Find<FlowersRegistrator>()?.UnregisterBee(this);
    }

    protected virtual string RestingState => BeeBehaviourModel.FlowerIdle;

    /// <summary>A flower on another floor is out of reach, and the flight to it ends when patience does.</summary>
    protected virtual Node? ChooseTarget() => RegisterManager.Find<FlowersRegistrator>()?.RegisterBee(this);

    protected virtual void Land() => m_Parent.CreatePlacementModel(RestingState);
}

/// <summary>A bee sits on a flower and drinks.</summary>
public class BeeFlowerIdlePlacementModel : BeePlacementModel
{
    private const float SettleSeconds = 0.3f;

    protected float m_Time;
    protected float m_TimeTarget;
    protected AudioElement? m_DrinkSound;

    private GardenFlowerSwingAnim? _stalk;

    public override void Construct()
    {
        base.Construct();
        this.Bee()?.ToggleBuzzSound(false);
        this.Animate(AnimalSteps.IdleClip);
        RefreshOwnBodies();
        if (RegisterManager.Find<FlowersRegistrator>() is not { } flowers)
        {
            // Leaves before a stay is drawn or a sound prepared, so Destruct then finds
            // m_DrinkSound and _stalk null and passes over them.
            base.Interupt(null);
            return;
        }

        var node = GetTransform();
        TweenAdaptive.Begin(node).LocalPosition(Vec3.Zero, SettleSeconds).FinishMethod(RefreshOwnBodies).Go();
        m_TimeTarget = Rng.Range(2.5f, 3.5f);
        m_DrinkSound = node.PrepareLoop(GardensSounds.BeeSlurp);
        m_DrinkSound?.Pause(false);
        SetProcessing(true);
        flowers.RegisterBee(this, node.Parent);
        _stalk = SceneObjectHelper.GetParent<GardenFlowerSwingAnim>(node);
        _stalk?.StopPlay(GardenFlowerSwingAnim.SwingClip);
    }

    public override void FixedUpdate()
    {
        m_Time += Clock.PhysicsDelta;
        // With a target of 3, the first physics step that brings m_Time above 3 ends the visit.
        if (m_TimeTarget < m_Time)
        {
            HasDrunk();
        }
    }

    public override void Interupt(PlacementModelBaseParams? parameters)
    {
        // The hive reads this time later: BeeHomeIdlePlacementModel lets honey run if it is above
        // zero, and BeePostDragPlacementModel looks for a flower if it is zero.
        this.Bee()?.AddTimeOnFlower(m_TimeTarget);
        base.Interupt(null);
    }

    public override void ApplyState(string state)
    {
        base.ApplyState(state);
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        this.Animate(AnimalSteps.RunClip);
        StopDrinking();
        _stalk.OrNull()?.Play(GardenFlowerSwingAnim.IdleClip);
        RegisterManager.Find<FlowersRegistrator>()?.UnregisterBee(this);
    }

    protected virtual void HasDrunk() => Interupt(null);

    /// <summary>Each visit has a loop of its own, so a paused one would be left behind for good.</summary>
    protected void StopDrinking()
    {
        m_DrinkSound?.Stop();
        m_DrinkSound = null;
    }
}
