namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A small bird that circles where it was let go, sits in nest boxes, and hunts the worms under stones.</summary>
public class NesterBirdBehaviourModel : LeviathanInertionBehaviourModel
{
    public const string Worm = "Worm";
    public const string WormEat = "WormEat";

    private const float WormRange = 20;
    private const int StepsPerLook = 10;

    private NesterBirdBehaviourModelMicroSaveData? m_PostLoadModel;
    private Vec3 m_HomePosition;
    private string? _key;

    public NesterBirdBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(NesterBirdDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(NesterBirdPostDragPlacementModel));
        Add(ComplexBirdBehaviourModel.PostDragGround, typeof(ComplexBirdPostDragGroundPlacementModel));
        Add(PlacementStates.IdleGround, typeof(NesterBirdIdleGroundPlacementModel));
        Add(ComplexBirdBehaviourModel.PostDragFly, typeof(NesterBirdAutoFlyPlacementModel));
        Add(PlacementStates.IdleAfterSnap, typeof(NesterBirdSnapPlacementModel));
        Add(Worm, typeof(NesterWormPlacementModel));
        Add(WormEat, typeof(NesterBirdWormEatPlacementModel));
    }

    public void SetHomePosition(Vec2 point) => m_HomePosition = point;

    public Vec2 GetHomePosition() => m_HomePosition.XY;

    /// <summary>The bird's own worm, or a free one in reach, which then is its own.</summary>
    public Worm? GetWorm()
    {
        var worm = RegisterManager
            .Find<WormRegistrator>()
            ?.RegisterBird(_key ??= this.HashKey(), Node.Position.X, Node.Position.Y, WormRange);
        // The last of a worm is still in the beak when the meal is over.
        return worm?.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.ShrinkDestroy ? null : worm;
    }

    public void LookForWorm()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook == 0 && GetWorm() != null)
        {
            this.LeaveHolder();
            CreatePlacementModel(Worm);
        }
    }

    public override StateMicroSaveData? GetState() =>
        new NesterBirdBehaviourModelMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
            HomePosition = m_HomePosition,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is NesterBirdBehaviourModelMicroSaveData saved)
        {
            m_PostLoadModel = saved;
            m_HomePosition = saved.HomePosition;
        }
    }

    public override void PostLoad()
    {
        // A holder calls this a second time for what sits in it.
        if (m_PostLoadModel is { } saved)
        {
            m_PostLoadModel = null;
            base.ApplyState(saved);
        }
    }
}

/// <summary>The saved state of a nesting bird.</summary>
public class NesterBirdBehaviourModelMicroSaveData : HogBehaviourModelMicroSaveData
{
    public Vec3 HomePosition;
}

/// <summary>A nesting bird under a finger; where it is let go becomes its home.</summary>
public class NesterBirdDragPlacementModel : LeviathanInertionDragPlacementModel
{
    public override void Finalization()
    {
        this.Nester().SetHomePosition(GetTransform().Position.XY);
        base.Finalization();
    }
}

/// <summary>A nesting bird lands or flies on, as a master bird does.</summary>
public class NesterBirdPostDragPlacementModel : ComplexBirdPostDragPlacementModel;

/// <summary>A nesting bird stands on the ground, on the lookout for worms.</summary>
public class NesterBirdIdleGroundPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        SetProcessing(true);
    }

    public override void FixedUpdate() => this.Nester().LookForWorm();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A nesting bird hovers about its home, on the lookout for worms.</summary>
public class NesterBirdAutoFlyPlacementModel : AroundPointPlacementModel
{
    protected override Vec2 Home => this.Nester().GetHomePosition();

    protected override float Radius => 0.1f;

    protected override ZigZagMotion Lazy => new(Speed: 0.005f, Limit: 0.1f, Dump: 0.45f);

    protected override ZigZagMotion Brisk => new(Speed: 0.02f, Limit: 0.1f, Dump: 0.6f);

    public override void Construct()
    {
        ZigZagConstruct();
        m_Time = Rng.Range(3f, 9f);
        this.Animate(AnimalSteps.RunClip);
    }

    public override float GetTimeZig() => 0.5f;

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        this.Nester().LookForWorm();
    }
}

/// <summary>A nesting bird sits in a holder, which it still leaves for a worm.</summary>
public class NesterBirdSnapPlacementModel : PlacementModelBase
{
    public override void Construct() => SetProcessing(true);

    public override void FixedUpdate() => this.Nester().LookForWorm();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A nesting bird swoops on its worm.</summary>
public class NesterWormPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float CatchDistance = 0.1f;

    public override void Construct()
    {
        if (this.Nester().GetWorm() is not { } worm)
        {
            Interupt(null);
            return;
        }
        m_Target = worm.Node;
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void FixedUpdate()
    {
        if (m_Target == null)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(CatchDistance, m_Target.Position) && this.IsOnCurrentFloor())
        {
            m_Parent.CreatePlacementModel(NesterBirdBehaviourModel.WormEat);
        }
    }

    public override void InstantFinalization()
    {
        if (m_Target != null && this.IsOnCurrentFloor())
        {
            OwnGamePosition = m_Target.Position;
            this.FinalizeAs(NesterBirdBehaviourModel.WormEat);
        }
    }
}

/// <summary>A nesting bird eats its worm, and takes to the air again.</summary>
public class NesterBirdWormEatPlacementModel : PeckingPlacementModel
{
    protected override float MealSeconds => 2;

    protected override string NextState => ComplexBirdBehaviourModel.PostDragFly;

    public override void Construct()
    {
        base.Construct();
        if (this.Nester().GetWorm() is { } worm)
        {
            this.PeckUp(worm.Node);
        }
    }

    public override void Finalization() { }
}

/// <summary>A nesting bird rests in its box, as a master bird does.</summary>
public class NesterBirdHomeIdlePlacementModel : ComplexBirdHomeIdlePlacementModel;

/// <summary>A nesting bird flies to its box, as a master bird does.</summary>
public class NesterBirdHomePlacementModel : ComplexBirdHomePlacementModel;

/// <summary>What the states of a nesting bird share.</summary>
public static class NesterSteps
{
    public static NesterBirdBehaviourModel Nester(this PlacementModelBase model) =>
        (NesterBirdBehaviourModel)model.m_Parent;
}
