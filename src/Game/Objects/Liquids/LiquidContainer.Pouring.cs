/*
 * Moves liquid from a container into another that touches it, one physics step at a time. Collider
 * events keep m_Targets up to date; RefreshPouring picks the nearest suitable one, and
 * PrestartPouring stores it in m_CurrentTarget and sets the wait. OnPhysicsStep counts the wait
 * down, calls StartPour when it runs out, and from the next step on lets ColliderStays move the
 * liquid. EndPour clears m_CurrentTarget once either side is done, the bodies part or the
 * container is let go.
 */
namespace Marrowvale.Game.Objects;

// Only the giver keeps the state of a pour: idle, waiting over a receiver, or pouring into it.
public partial class LiquidContainer
{
    private const float SoundFadeSeconds = 0.3f;

    [Transient]
    public LiquidContainer? m_CurrentTarget;

    /// <summary>
    /// Holds bodies, not containers, so a container that touches with several bodies has several
    /// entries.
    /// </summary>
    protected readonly List<PhysicsBody> m_Targets = [];
    protected AudioElement? m_Audio;
    protected float m_WaitTime;

    /// <summary>Whether the wait is over and liquid is flowing out.</summary>
    public bool IsPouring => m_CurrentTarget != null && m_WaitTime <= 0;

    public override void Init()
    {
        base.Init();
        Run<BehaviourModelBase>(behaviour =>
            behaviour.Add(PlacementStates.InputDown, typeof(StandardLiquidDraggingPlacementModel))
        );
        // A container that gives to nothing gets no sound, so m_Audio stays null and its callers
        // must allow for that.
        if (Parameters.m_CanGiveTo.Count > 0)
        {
            m_Audio = Node.PrepareLoop(CastleSounds.WaterLoop, new PauseStopTime(SoundFadeSeconds));
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        RefreshPouring();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (m_CurrentTarget != null)
        {
            EndPour();
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) =>
        StaticRun<LiquidContainer>(
            p.GetRoot(),
            other =>
            {
                m_Targets.Add(p);
                AddedAsTarget(other);
                RefreshPouring();
            }
        );

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) =>
        StaticRun<LiquidContainer>(
            p.GetRoot(),
            other =>
            {
                m_Targets.Remove(p);
                // Losing any body of the current receiver ends the pour, but the search that
                // follows may choose the same container again through another body, after a new
                // wait.
                if (ReferenceEquals(other, m_CurrentTarget))
                {
                    EndPour();
                    RefreshPouring();
                }
            }
        );

    public override void OnPhysicsStep()
    {
        if (m_CurrentTarget == null)
        {
            // Fill levels and IsBusy can change without a collider event, so a held container
            // searches again on each step while it has no receiver.
            if (m_Pressed)
            {
                RefreshPouring();
            }
        }
        else if (!m_CurrentTarget.IsBusy())
        {
            WaitOrPour(m_CurrentTarget);
        }

        // ChangeLiquidLevel sets the contents even when it draws off the last drop, so an emptied
        // container drops them here and its handlers are told.
        if (m_LiquidValue < 1 && m_LiquidParameters is not null)
        {
            PassLiquidParameters(null);
        }
    }

    public virtual void StartPour(LiquidContainer receiver)
    {
        Log.Info($"{Name} start pour {receiver.Name}");
        receiver.StartToBePoured(this);
        m_Audio?.Pause(false);
        RotateOrFlipContainer();
    }

    /// <param name="direction">-1 when the receiver is to the right, else 1.</param>
    public virtual void DirectionChange(int direction) { }

    public virtual void StartToBePoured(LiquidContainer giver) => Log.Info($"{giver.Name} start pour {Name}");

    public virtual void EndPour()
    {
        var receiver = m_CurrentTarget.OrNull();
        Log.Info($"{Name} end pour {receiver?.Name}");
        m_Audio?.Pause(true);
        // Letting go during the wait also leads here, so a receiver can get EndToBePoured without
        // a StartToBePoured before it. m_CurrentTarget is cleared last and can still be read in
        // that call.
        receiver?.EndToBePoured(this);
        UnrotateContainer();
        m_CurrentTarget = null;
    }

    public virtual void EndToBePoured(LiquidContainer giver) => Log.Info($"{giver.Name} end pour {Name}");

    public virtual void AddedAsTarget(LiquidContainer container) { }

    /// <summary>A busy receiver keeps its giver waiting.</summary>
    public virtual bool IsBusy() => false;

    /// <summary>Pours one physics step's worth.</summary>
    public virtual void ColliderStays()
    {
        if (m_CurrentTarget.OrNull() is not { } receiver)
        {
            return;
        }

        // The fraction is dropped: a step of 1/60 s gives 16 thousandths of a unit, not 16.67.
        var amount = (int)(Clock.PhysicsDelta * PerUnit);
        var taken = receiver.ChangeLiquidLevel(amount, this, m_LiquidParameters, m_LiquidColor, false);
        // The giver loses only what the receiver reports as taken: if 16 are offered and 5 fit,
        // both levels change by 5. A negative delta mixes in no colour, so the one passed here has
        // no effect.
        ChangeLiquidLevel(-taken, receiver, m_LiquidParameters, Rgba.Clear, false);
        RotateOrFlipContainer();
        // The rate is rounded down but stays at least 1 while anything is left, so these two tests
        // hold only for a container that is exactly full or truly empty.
        if (receiver.GetLiquidFillRate() == Full || GetLiquidFillRate() == 0)
        {
            EndPour();
            RefreshPouring();
        }
    }

    /// <summary>The nearest touching container that can be poured into now; the earlier one on a tie.</summary>
    public virtual LiquidContainer? GetClosestTarget()
    {
        LiquidContainer? closest = null;
        var least = float.MaxValue;
        foreach (var body in m_Targets.Where(body => body != null))
        {
            // A nearer body that fails the later tests leaves least as it was, so it can't shut
            // out a usable one further away.
            var distance = Vec2.Distance(m_PhysicsBody.GetBoundingPosition(), body.GetBoundingPosition());
            if (
                distance < least
                && body.GetRoot().Get<LiquidContainer>() is { } other
                && MustGiveLiquid(other)
                && !other.IsBusy()
            )
            {
                closest = other;
                least = distance;
            }
        }

        return closest;
    }

    /// <summary>A movable container gives while it is held; a fixed one gives to a container that is held.</summary>
    public virtual bool MustGiveLiquid(LiquidContainer other) =>
        (GetParentObject() is StaticObject ? other.m_Pressed : m_Pressed)
        && Parameters.m_CanGiveTo.Contains(other.Parameters.m_ContainerType)
        && other.Parameters.m_CanTakeFrom.Contains(Parameters.m_ContainerType)
        && GetLiquidFillRate() > 0
        && other.GetLiquidFillRate() < Full;

    public void RefreshPouring()
    {
        if (GetClosestTarget() is { } receiver)
        {
            PrestartPouring(receiver);
        }
    }

    public void PrestartPouring(LiquidContainer receiver)
    {
        m_CurrentTarget = receiver;
        // The wait has to be above zero, since StartPour is called only on the step that uses it
        // up.
        m_WaitTime = m_WaitTimeBeforePouring;
    }

    public void RefreshPouringFromSynced() => RefreshPouring();

    public void RotateOrFlipContainer()
    {
        if (m_CurrentTarget.OrNull() is { } receiver)
        {
            Turn(() => receiver.m_CenterTransform.Position.X > m_CenterTransform.Position.X ? -1 : 1);
        }
    }

    public void UnrotateContainer() => Turn(() => 0);

    private void WaitOrPour(LiquidContainer receiver)
    {
        if (m_WaitTime <= 0)
        {
            ColliderStays();
            return;
        }

        // With 0.5 s to wait and steps of 0.2 s, 0.3 and 0.1 remain, then the third step calls
        // StartPour and the fourth moves the first liquid.
        m_WaitTime -= Clock.PhysicsDelta;
        if (m_WaitTime <= 0)
        {
            StartPour(receiver);
        }
    }

    /// <summary>Only a container that turns, and is in the hand, asks which way.</summary>
    private void Turn(Func<int> whichWay)
    {
        var tilts = Parameters.m_RotateToTarget;
        var flips = Parameters.m_FlipToTarget;
        if (!tilts && !flips)
        {
            return;
        }

        foreach (var behaviour in GetAll<BehaviourModelBase>())
        {
            if (behaviour.GetCurModel() is not StandardLiquidDraggingPlacementModel drag)
            {
                continue;
            }

            // Zero means back to rest; DirectionChange is not called for it, so overrides only
            // hear of -1 and 1.
            var direction = whichWay();
            if (direction != 0)
            {
                DirectionChange(direction);
            }

            drag.SetRotationFlipDirection(tilts ? direction : 0, flips ? direction : 0, m_RotatorTransform);
        }
    }
}
