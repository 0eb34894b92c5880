namespace Marrowvale.Game.Creatures;

/// <summary>The way of any flier to whoever called it: it speeds up, overshoots and swings in.</summary>
public sealed class CallFlight
{
    private const float FullPullDistance = 3;
    private const float Pull = 0.6f;
    private const float MomentumKept = 0.95f;
    private const float FacingDistance = 2;
    private const float SecondsBetweenTurns = 1;

    private readonly StandardDynamicPlacementModel _state;
    private readonly ColorDragonCallBase _caller;
    private readonly CallBaseParameters m_CallParameters = new();
    private readonly float m_Zet = Rng.Range(-30f, -25f);
    private Vec3 m_Position;
    private float m_ExchangeDirectionTime;
    private float m_FlipTime;

    private CallFlight(StandardDynamicPlacementModel state, ColorDragonCallBase caller)
    {
        _state = state;
        _caller = caller;
    }

    /// <summary>Brings the flier to its caller's floor, before it joins an order of depth. Without a caller it gives none.</summary>
    public static CallFlight? Prepare(StandardDynamicPlacementModel state)
    {
        if (CallerOf(state) is not { } caller)
        {
            return null;
        }

        state.GetTransform().SetParent(ParentNear(caller));
        return new(state, caller);
    }

    public static string Describe(PlacementModelBase state) =>
        RecordJson.Write(
            new LeviathenCenterAutoFlyMicroSaveData { Caller = CallerOf(state)?.GetParentObject()?.GetId() ?? "" }
        );

    /// <summary>A flier whose caller is gone is simply let go where it was.</summary>
    public static void Restore(PlacementModelBase state, string saved)
    {
        var id = RecordJson.Read<LeviathenCenterAutoFlyMicroSaveData>(saved).Caller;
        RegisterManager
            .Find<AllObjectsRegistrator>()
            ?.GetObjectByKey(id)
            ?.RunChildsObjectScope<ColorDragonCallBase>(call =>
                state.SetParameters(new LeviathanInertionCallParameters(call))
            );
        if (CallerOf(state) == null)
        {
            state.m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
            return;
        }

        state.Construct();
    }

    public void Start()
    {
        LeviathanInertionAutoFlyPlacementModel.FlyScaleAndRotation(_state.GetTransform());
        _state.OwnGamePosition = m_Position = _state.OwnGamePosition.WithZ(m_Zet);
        m_CallParameters.Model = _state.m_Parent;
        m_CallParameters.Hash = _state.GetHashCode();
        _caller.FlyerStart(m_CallParameters);
        _state.SetProcessing(true);
    }

    /// <summary>One frame's move.</summary>
    /// <returns>The momentum for the next.</returns>
    public Vec2 Fly(Vec2 momentum)
    {
        var from = m_Position.XY;
        var target = m_CallParameters.Position.XY;
        var distance = Vec2.Distance(from, target);
        var pull = MathF.Min(distance / FullPullDistance, 1) * Pull * Clock.Delta;
        var to = Vec2.MoveTowards(from, target, pull) + momentum;
        _state.OwnGamePosition = m_Position = to.WithZ(m_Zet);
        AutoFlipUpdate(to - from, distance);
        return (to - from) * MomentumKept;
    }

    public void ResolveIfArrived()
    {
        var left = m_Position - m_CallParameters.Position;
        var box = m_CallParameters.ResolveDistance;
        if (MathF.Abs(left.X) < box.X && MathF.Abs(left.Y) < box.Y)
        {
            _caller.OrNull()?.ResolveCall(_state.m_Parent);
        }
    }

    /// <summary>One physics step. The hash spreads a flock's work over the steps.</summary>
    public void Step()
    {
        _caller.OrNull()?.FlyerFixedUpdate(m_CallParameters);
        var step = m_CallParameters.Hash + AdvancedTime.Instance.m_FixedFrame;
        if ((step + 2) % 7 == 0)
        {
            _state.RunChilds<PhysicsBody>(body => body.Refresh());
        }

        if ((step + 3) % 9 == 0)
        {
            LeviathanInertionAutoFlyPlacementModel.FastMoveIfOutside(ref m_Position, m_CallParameters.Position);
        }
    }

    private static ColorDragonCallBase? CallerOf(PlacementModelBase state) =>
        (state.m_Parameters as LeviathanInertionCallParameters)?.m_Caller.OrNull();

    /// <summary>While an island loads all its floors are on, and the first marker found may be on another.</summary>
    private static Node? ParentNear(ColorDragonCallBase caller)
    {
        var marked = LeviathanInertionAutoFlyPlacementModel.StaticGetParent();
        var floors = FloorsManager.Instance.OrNull()?.GetFloorTransforms() ?? [];
        var floor = Array.FindIndex(floors, caller.Node.IsWithin);
        return floor < 0 || marked?.IsWithin(floors[floor]) == true
            ? marked
            : DestinationManager.Instance.m_FloorDynamicObjects[floor];
    }

    private void AutoFlipUpdate(Vec2 step, float distance)
    {
        m_FlipTime += Clock.Delta;
        m_ExchangeDirectionTime += Clock.Delta;
        var flip = distance < FacingDistance ? m_CallParameters.Center.X > m_Position.X : step.X > 0;
        var dragger = _state.m_Parent.Get<FlipObjectDragger>();
        if (m_ExchangeDirectionTime <= SecondsBetweenTurns || dragger == null || dragger.GetFlip() == flip)
        {
            return;
        }

        if (m_FlipTime > SecondsBetweenTurns)
        {
            dragger.SetFlip(flip);
        }

        m_ExchangeDirectionTime = 0;
    }
}

/// <summary>The base of the bells, gongs and perches that summon fliers when touched.</summary>
public class ColorDragonCallBase : InteractableObject
{
    public override void ActionDown(Vec3 mousePosition, int index) => Call();

    /// <summary>Picks fliers and sends them off.</summary>
    public virtual void Call() { }

    public virtual void Call(BehaviourModelBase model) { }

    /// <summary>Puts a flier that has arrived into its next state.</summary>
    public virtual void ResolveCall(BehaviourModelBase model) { }

    public virtual void FlyerStart(CallBaseParameters parameters) =>
        parameters.Center = parameters.Position = Node.Position;

    public virtual void FlyerFixedUpdate(CallBaseParameters parameters) { }

    public virtual void RemoveThisCall(List<BehaviourModelBase> list) { }

    /// <summary>Strikes unsuitable fliers off a list of candidates.</summary>
    public virtual void Remove(List<BehaviourModelBase> list) { }
}

/// <summary>What a flight and its call tell each other.</summary>
public class CallBaseParameters
{
    public BehaviourModelBase Model = null!;

    /// <summary>The flier's place on the ellipse of a call that is circled.</summary>
    public Vec2 Normal;

    /// <summary>What the flier faces when it is close.</summary>
    public Vec3 Center;

    /// <summary>Where it is heading.</summary>
    public Vec3 Position;

    /// <summary>How near counts as arrived; with zero it never does.</summary>
    public Vec2 ResolveDistance;
    public int Hash;
}

/// <summary>A saved flight: the id of the object that called.</summary>
public class LeviathenCenterAutoFlyMicroSaveData : StateMicroSaveData
{
    public string Caller = "";
}
