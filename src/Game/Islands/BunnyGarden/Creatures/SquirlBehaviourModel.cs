namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a squirrel, which eats pine cones and rests on its bough (the home) and in its hollow (the house).</summary>
public class SquirlBehaviourModel : HogBehaviourModel
{
    public const string HouseIn = "HouseIn";
    public const string HouseIdle = "HouseIdle";
    public const string HouseOut = "HouseOut";
    public const string EatFood = "EatFood";

    public SquirlBehaviourModel()
    {
        Add(AnimalStates.IdleGroundAlt, typeof(SquirlDecisionIdlePlacementModel));
        Add(AnimalStates.Home, typeof(SquirlHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(SquirlHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(SquirlHomeOutPlacementModel));
        Add(HouseIn, typeof(SquirlHouseInPlacementModel));
        Add(HouseIdle, typeof(SquirlHouseIdlePlacementModel));
        Add(HouseOut, typeof(SquirlHouseOutPlacementModel));
        Add(AnimalStates.TakeFruit, typeof(SquirlTakeFoodPlacementModel));
        Add(AnimalStates.RandomPoint, typeof(SquirlRandomPointPlacementModel));
        Add(EatFood, typeof(SquirlEatFoodPlacementModel));
    }

    public SquirlHome Tree => (SquirlHome)GetHome()!;

    public override AutomaticsGardensHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? AutomaticsGardensHome.First<SquirlHome>();

    public override bool FoodTest(FoodParameters food) => RegistratorNamesAndIds.TruncateId(food.Name) == Pinecone;

    public bool SeesPinecone() => SeesFood(FoodTest);
}

/// <summary>A squirrel that has landed or come down decides what to do; a pine cone always wins.</summary>
public class SquirlDecisionIdlePlacementModel : StandardIdlePlacementModel
{
    private SquirlBehaviourModel Squirrel => (SquirlBehaviourModel)m_Parent;

    public override void Construct()
    {
        if (Squirrel.GetHome() != null && Decide() is { } next)
        {
            m_Parent.CreatePlacementModel(next);
            return;
        }
        StandardConstruct();
        this.Animate(AnimalSteps.IdleClip);
    }

    private string? Decide()
    {
        var seesFood = Squirrel.SeesPinecone();
        if (this.StandsOn<SquirlTreeMarker>())
        {
            return seesFood ? AnimalStates.HomeOut : AnimalStates.HomeIdle;
        }
        if (seesFood)
        {
            return AnimalStates.TakeFruit;
        }
        if (m_Parameters is AutomaticsTrackOutMarkParams)
        {
            return AnimalStates.RandomPoint;
        }
        return this.StandsOn<GardenActivityMarker>() ? AnimalStates.RandomPointIdle : null;
    }
}

/// <summary>A squirrel runs to its tree and up the trunk to its home.</summary>
public class SquirlHomePlacementModel : MouseHomePlacementModel
{
    private const int FramesPerRefresh = 5;

    public SquirlHomePlacementModel()
    {
        m_MoveSpeed = 2;
        m_TrackSpeed = 3;
    }

    public override void FixedUpdate()
    {
        if (AdvancedTime.Instance.m_Frame % FramesPerRefresh == 0)
        {
            RefreshOwnBodies();
        }
    }

    public override void EndPointReached()
    {
        base.EndPointReached();
        this.Animate(SquirlClimbTrackPlacementModel.ClimbClip);
        this.SetReachable(true);
    }

    public override void Parentize(int index)
    {
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        SquirlClimbTrackPlacementModel
            .TurnAlong(GetTransform(), before, GetTrack()[index], GetTrack()[index + 1], 0, m_TrackSpeed)
            .OnLateFrame();
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();
        this.Face(right: true);
        GetTransform().LocalAngles = new(0, 0, -TrackHops.Heading(GetTrack()[^2], GetTrack()[^1]));
    }
}

/// <summary>A squirrel sits on its bough, until it spots a pine cone or fancies its house.</summary>
public class SquirlHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const int ChanceOfHouseIn1000 = 100;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        RefreshOwnBodies();
    }

    public override float GetIdleTime() => 1;

    public override void IdleEnd()
    {
        m_Time = GetIdleTime();
        if (((SquirlBehaviourModel)m_Parent).SeesPinecone())
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeOut);
        }
        else if (Rng.Range(0, 1000) < ChanceOfHouseIn1000)
        {
            m_Parent.CreatePlacementModel(SquirlBehaviourModel.HouseIn);
        }
    }
}

/// <summary>A squirrel runs down the trunk from its home.</summary>
public class SquirlHomeOutPlacementModel : AutomaticsTrackOutPlacementModel
{
    public SquirlHomeOutPlacementModel() => m_TrackSpeed = 3;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: true);
        this.Animate("ClimbBack");
    }

    public override void Parentize(int index)
    {
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        SquirlClimbTrackPlacementModel.TurnAlong(
            GetTransform(),
            before,
            GetTrack()[index],
            GetTrack()[index - 1],
            180,
            m_TrackSpeed
        );
    }

    /// <summary>The squirrel lives on on the ground, and must not be left hanging on the trunk.</summary>
    public override void InstantFinalization()
    {
        TrackHops.PutOn(GetTransform(), GetTrack()[0]);
        base.InstantFinalization();
        this.Face(right: true);
    }

    public override Node[] GetTrack() => ((SquirlBehaviourModel)m_Parent).Tree.m_Track;

    public override PlacementModelBase? Finalizing() =>
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt, "", new AutomaticsTrackOutMarkParams());
}

/// <summary>A squirrel climbs along a track, its body turning with each stretch.</summary>
public class SquirlClimbTrackPlacementModel : AutomaticsTrackInPlacementModel
{
    public const string ClimbClip = "Climb";

    private const float TurnShare = 0.7f;

    /// <summary>It climbs tail first.</summary>
    protected bool m_Invert;

    public SquirlClimbTrackPlacementModel() => m_TrackSpeed = 1.7f;

    protected SquirlHome Tree => ((SquirlBehaviourModel)m_Parent).Tree;

    private float Offset => m_Invert ? -180 : 0;

    /// <summary>Turns a squirrel that has just begun a hop to that hop's heading, plus an offset in degrees.</summary>
    public static TweenAdaptive TurnAlong(Node squirrel, Vec3 before, Node from, Node to, float offset, float speed) =>
        TrackHops.Turn(
            squirrel,
            before,
            offset - TrackHops.Heading(from, to),
            TrackHops.Length(from, to) * TurnShare / speed
        );

    public override void Construct()
    {
        this.Animate(ClimbClip);
        this.Face(right: true);
        base.Construct();
    }

    public override void Parentize(int index)
    {
        var before = GetTransform().LocalAngles;
        base.Parentize(index);
        TurnAlong(GetTransform(), before, GetTrack()[index], GetTrack()[index + 1], Offset, m_TrackSpeed);
    }

    public override void InstantFinalization()
    {
        base.InstantFinalization();

        // Only a rest in the tree sets it upright again; on the ground it would stay on its head.
        if (m_Parent.GetCurModel() is AutomaticsTrackIdlePlacementModel)
        {
            GetTransform().LocalAngles = new(0, 0, Offset - TrackHops.Heading(GetTrack()[^2], GetTrack()[^1]));
        }
    }
}

/// <summary>A squirrel backs down from its home into its house.</summary>
public class SquirlHouseInPlacementModel : SquirlClimbTrackPlacementModel
{
    public SquirlHouseInPlacementModel()
    {
        m_TrackSpeed = 3;
        m_Invert = true;
    }

    public override Node[] GetTrack() => Tree.GetinsideTrack().GetTrack();

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(SquirlBehaviourModel.HouseIdle);
}

/// <summary>A squirrel dozes in its house, until it smells a pine cone or has had enough.</summary>
public class SquirlHouseIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const int ChanceOfLeavingIn1000 = 50;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: true);
        this.Animate("House");
    }

    public override float GetIdleTime() => 4;

    public override void IdleEnd()
    {
        m_Time = GetIdleTime();
        if (((SquirlBehaviourModel)m_Parent).SeesPinecone() || Rng.Range(0, 1000) < ChanceOfLeavingIn1000)
        {
            m_Parent.CreatePlacementModel(SquirlBehaviourModel.HouseOut);
        }
    }
}

/// <summary>A squirrel climbs from its house down to the ground.</summary>
public class SquirlHouseOutPlacementModel : SquirlClimbTrackPlacementModel
{
    public override Node[] GetTrack() => Tree.GetOutsideTrack().GetTrack();

    public override PlacementModelBase? Finalizing() =>
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt, "", new AutomaticsTrackOutMarkParams());
}

/// <summary>A squirrel fetches a pine cone, to eat it on the spot.</summary>
public class SquirlTakeFoodPlacementModel : HogTakeFruitPlacementModel
{
    public override void TakeTargetEnd()
    {
        base.TakeTargetEnd();
        if (!m_Destructed)
        {
            m_Parent.CreatePlacementModel(SquirlBehaviourModel.EatFood, "", new SquirlEatFoodParams(m_Target!));
        }
    }
}

/// <summary>A squirrel's stroll, which is quicker than a hedgehog's.</summary>
public class SquirlRandomPointPlacementModel : HogRandomPointPlacementModel
{
    public SquirlRandomPointPlacementModel() => m_MoveSpeed = 2;
}

/// <summary>The food that a squirrel is to eat.</summary>
public class SquirlEatFoodParams(PositionBase target) : PlacementModelBaseParams
{
    public readonly PositionBase m_Target = target;
}

/// <summary>A squirrel sits up and nibbles the pine cone in its paws.</summary>
public class SquirlEatFoodPlacementModel : StandardIdlePlacementModel
{
    private const float SwallowDelay = 2;

    private float _secondsLeft = 1.5f;

    public override void Construct()
    {
        base.Construct();
        this.Animate("EatFruit");
        SetProcessing(true);
        if (m_Parameters is SquirlEatFoodParams { m_Target: var food })
        {
            food.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
            RunChilds<MouthEater>(mouth => mouth.EatFood(food.Node, SwallowDelay));
        }
    }

    public override void FixedUpdate()
    {
        _secondsLeft -= Clock.PhysicsDelta;
        if (_secondsLeft <= 0)
        {
            Finish();
        }
    }

    public override void InstantFinalization()
    {
        Finish();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    private void Finish()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(this.IsOnCurrentFloor() ? PlacementStates.PostDrag : PlacementStates.IdleGround);
    }
}

/// <summary>The squirrel's tree. Its own track leads up from the ground to the home.</summary>
public class SquirlHome : AutomaticsGardensHome
{
    /// <summary>From the home to the house.</summary>
    public AutomaticsGardensTrack m_InsideTrack = null!;

    /// <summary>From the house to the ground.</summary>
    public AutomaticsGardensTrack m_OutsideTrack = null!;

    public AutomaticsGardensTrack GetinsideTrack() => m_InsideTrack;

    public AutomaticsGardensTrack GetOutsideTrack() => m_OutsideTrack;
}

/// <summary>Marks the ground of the squirrel's tree: a squirrel that lands there is at home.</summary>
public class SquirlTreeMarker : Component;

/// <summary>The squirrel's home as a holder.</summary>
public class SquirlSnapperHolder2 : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}

/// <summary>The squirrel's house as a holder: it takes a squirrel, and nobody else.</summary>
public class SquirlSnapperHoler : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.Node.Has<SquirlBehaviourModel>() && snapper.MoveIn(parent, SquirlBehaviourModel.HouseIdle);
}
