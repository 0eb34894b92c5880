namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a super egg: running from home to home, climbing onto the poster, and spinning off it.</summary>
public class SuperEggBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public const string SlightMoveIn = "SlightMoveIn";
    public const string PosterHome = "PosterHome";
    public const string PosterHomeNearest = "PosterHomeNearest";
    public const string HomeOutPoster = "HomeOutPoster";
    public const string HomeOutHome = "HomeOutHome";

    private const string HoppingKey = "egg";

    private SuperEggsHome[]? m_Homes;
    private SuperEggPosterHome[]? m_PosterHomes;

    public SuperEggBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(SuperEggDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(SupperEggIdleGroundPlacementModel));
        Add(SlightMoveIn, typeof(SuperEggSlightMoveInPlacementModel));
        Add(PlacementStates.Drop, typeof(SuperEggDropPlacementModel));
        Add(AnimalStates.Home, typeof(SuperEggHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(SuperEggHomeIdlePlacementModel));
        Add(PosterHome, typeof(SuperEggPosterHomePlacementModel));
        Add(PosterHomeNearest, typeof(SuperEggPosterHomeNearestPlacementModel));
        Add(HomeOutPoster, typeof(SuperEggHomeOutToPosterPlacementModel));
        Add(HomeOutHome, typeof(SuperEggHomeOutToHomerPlacementModel));
    }

    private SuperEggPosterHome[] PosterHomes => m_PosterHomes ??= [.. GetHomes().OfType<SuperEggPosterHome>()];

    /// <summary>An egg with nowhere to go stays as it is.</summary>
    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        var hasGoal = type switch
        {
            AnimalStates.Home => FreeHomes((parameters as SuperEggHomeOutToHomerParams)?.m_Home).Any(),
            HomeOutHome => FreeHomes(GetAbove<SuperEggsHome>()).Any(),
            PosterHome or PosterHomeNearest or HomeOutPoster => PosterHomes.Length > 0,
            _ => true,
        };
        return hasGoal ? base.CreatePlacementModel(type, session, parameters) : null;
    }

    /// <summary>For an egg that is under way, and so cannot stay as it is when every home is taken.</summary>
    public PlacementModelBase? GoHomeOrStop(SuperEggHomeOutToHomerParams? avoiding = null) =>
        CreatePlacementModel(AnimalStates.Home, "", avoiding) ?? CreatePlacementModel(PlacementStates.PostDrag);

    public SuperEggsHome[] GetHomes() => m_Homes ??= Stage.FindAll<SuperEggsHome>(includeInactive: true);

    public SuperEggsHome? GetRandomHome(SuperEggsHome? skip) =>
        FreeHomes(skip).ToArray() is [_, ..] free ? free[Rng.Range(0, 10_000) % free.Length] : null;

    public SuperEggPosterHome GetPosterHome(bool nearest) =>
        nearest
            ? PosterHomes.MinBy(home => Vec2.Distance(home.Node.Position.XY, Node.Position.XY))!
            : PosterHomes[Rng.Range(0, 10_000) % PosterHomes.Length];

    /// <summary>No finger can take an egg that is hopping onto the poster.</summary>
    public void SetGrabbable(bool grabbable) => Node.EnableBodies(grabbable, HoppingKey);

    /// <summary>Leaves any holder and breaks into a run.</summary>
    /// <returns>The patter of its feet.</returns>
    public AudioElement? SetOff()
    {
        Run<Snapper>(snapper => snapper.GetSnapperHolder()?.Release(snapper));
        Run<BeeAnimator>(body => body.Play(AnimalSteps.RunClip));
        var patter = Node.PrepareLoop(GardensSounds.Run);
        patter?.Pause(false);
        return patter;
    }

    /// <summary>Ends the run, however it comes to an end.</summary>
    public void Halt(AudioElement? patter)
    {
        patter?.Stop();
        Run<BeeAnimator>(body => body.Play(AnimalSteps.IdleClip));
    }

    private IEnumerable<SuperEggsHome> FreeHomes(SuperEggsHome? skip) =>
        GetHomes().Where(home => home is not SuperEggPosterHome && home.IsHomeEmpty() && home != skip);
}

/// <summary>A super egg in the hand stops whatever it was doing.</summary>
public class SuperEggDragPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
    }
}

/// <summary>A super egg stands about and pulls faces.</summary>
public class SupperEggIdleGroundPlacementModel : StandardIdlePlacementModel
{
    private const float UprightSeconds = 0.3f;

    public override void Construct()
    {
        FreshTween().LocalRotation(Vec3.Zero, UprightSeconds).LocalScale(Vec3.One, UprightSeconds).Go();
        Run<AnimalsAutoEmotions>(moods => moods.StartAuto());
        base.Construct();
    }

    public override void Destruct()
    {
        Run<AnimalsAutoEmotions>(moods => moods.StopAuto());
        base.Destruct();
    }
}

/// <summary>A super egg glides to its place in a scene of the poster.</summary>
public class SuperEggSlightMoveInPlacementModel : PlacementModelBase
{
    private const float Seconds = 0.7f;

    public override void Construct() =>
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .LocalPosition(Vec3.Zero, Seconds)
            .LocalRotation(Vec3.Zero, Seconds)
            .LocalScale(Vec3.One, Seconds, fastFlips: true)
            .FinishMethod(() => m_Parent.CreatePlacementModel(PlacementStates.IdleAfterSnap))
            .Go();

    public override void InstantFinalization()
    {
        m_Parent.Get<TweenAdaptive>()?.Stop();
        GetTransform().LocalPosition = Vec3.Zero;
        m_Parent.CreatePlacementModel(PlacementStates.IdleAfterSnap)?.InstantFinalization();
    }
}

/// <summary>A thrown super egg turns somersaults until it lands.</summary>
public class SuperEggDropPlacementModel : ObjectDropPlacementModel
{
    private const float DegreesPerSecond = 1080;

    /// <summary>It spins for as long as this is above 0.</summary>
    private float m_Rotate = 0.1f;
    private Node? m_Model;

    public override void Construct()
    {
        base.Construct();
        m_Model = m_Parent.FindInObjectScope("Model");
    }

    public override void Update()
    {
        base.Update();
        OwnGamePosition = GetTransform().Position.WithZ(m_Position.Z);
        if (m_Rotate > 0)
        {
            m_Rotate += DegreesPerSecond * Clock.Delta;
            m_Model?.LocalAngles = new(0, 0, m_Rotate);
        }
    }

    public override void FallFinished()
    {
        m_Rotate = float.MinValue;
        base.FallFinished();
    }

    public override void Destruct()
    {
        m_Model?.LocalAngles = Vec3.Zero;
        base.Destruct();
    }
}

/// <summary>A super egg picks an empty home, runs to it and hops in.</summary>
public class SuperEggHomePlacementModel : AutomaticsMoveAndTrackPlacementModel
{
    private const float Speed = 3.2f;
    private const float ChatterSeconds = 0.5f;
    private const int Faces = 3;

    protected SuperEggsHome m_Home = null!;
    private float m_EmotionTime;
    private bool m_HomeReached;
    private AudioElement? m_Audio;

    public SuperEggHomePlacementModel() => m_MoveSpeed = m_TrackSpeed = Speed;

    protected SuperEggBehaviourModel Egg => (SuperEggBehaviourModel)m_Parent;

    public override void Construct()
    {
        m_Home = Egg.GetRandomHome((m_Parameters as SuperEggHomeOutToHomerParams)?.m_Home)!;
        ConstructAfterHomeSet();
        m_EmotionTime = ChatterSeconds;
    }

    public override void FixedUpdate()
    {
        if (m_EmotionTime > 0 && (m_EmotionTime -= Clock.PhysicsDelta) <= 0)
        {
            Run<SuperEggEmotions>(face => face.PlayRandom(Faces, 0, ChatterSeconds));
        }
    }

    public override void EndPointReached()
    {
        base.EndPointReached();
        this.Face(m_Home.GetMoveFlip());

        // Several eggs may be bound for the poster's steps; this is the one that climbs them.
        m_Home.RegisterEgg(Egg);
        m_Home.OnHomeTrackStart();
        m_HomeReached = true;
    }

    public override void Destruct()
    {
        base.Destruct();
        m_Home.UnregisterEgg(Egg);

        // An egg that is called off the poster's steps would stay out of reach.
        Egg.SetGrabbable(true);
        Egg.Halt(m_Audio);
    }

    public override Vec3 GetFinalPosition() => m_Home.m_Track[0].Position;

    public override Node[] GetTrack() => m_Home.m_Track;

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    public bool IsHomeReached() => m_HomeReached;

    protected void ConstructAfterHomeSet()
    {
        m_Home.RegisterEgg(Egg);
        base.Construct();
        StartAnimation();
    }

    private void StartAnimation() => m_Audio = Egg.SetOff();
}

/// <summary>A super egg rests in its home until it is called or taken out.</summary>
public class SuperEggHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    private SuperEggsHome? m_Home;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        m_Home = m_Parent.GetAbove<SuperEggsHome>(includeInactive: true);
        if (m_Home == null)
        {
            return;
        }
        m_Home.RegisterEgg((SuperEggBehaviourModel)m_Parent);
        this.Face(m_Home.GetEndFlip());
        m_Home.OnHomeIn();
    }

    public override void Destruct()
    {
        base.Destruct();
        m_Home?.UnregisterEgg((SuperEggBehaviourModel)m_Parent);
        this.SetReachable(true);
    }
}

/// <summary>A super egg runs to any of the ways up to the poster, and climbs it.</summary>
public class SuperEggPosterHomePlacementModel : SuperEggHomePlacementModel
{
    protected virtual bool TakesNearest => false;

    public override void Construct()
    {
        m_Home = Egg.GetPosterHome(TakesNearest);
        ConstructAfterHomeSet();
    }
}

/// <summary>A super egg takes the shortest way onto the poster.</summary>
public class SuperEggPosterHomeNearestPlacementModel : SuperEggPosterHomePlacementModel
{
    protected override bool TakesNearest => true;
}

/// <summary>A super egg hops out of its home; out of a bush it creeps.</summary>
public class SuperEggHomeOutPlacementModel : AutomaticsTrackOutPlacementModel
{
    private const float Speed = 3.1f;
    private const float CreepingSpeed = 0.5f;

    protected SuperEggsHome m_Home = null!;
    private AudioElement? m_Audio;

    public SuperEggHomeOutPlacementModel() => m_TrackSpeed = Speed;

    protected SuperEggBehaviourModel Egg => (SuperEggBehaviourModel)m_Parent;

    public override void Construct()
    {
        m_Home = InteractableObject.StaticGetParentObject(GetTransform().Parent!)!.GetAllBelow<SuperEggsHome>()[^1];
        if (m_Home is SuperEggHiddenBushHome)
        {
            m_TrackSpeed = CreepingSpeed;
        }
        base.Construct();
        this.Face(!m_Home.GetMoveFlip());
        this.SetReachable(true);
        GetTransform().Angles = Vec3.Zero;
        m_Audio = Egg.SetOff();
    }

    public override Node[] GetTrack() => m_Home.m_Track;

    public override PlacementModelBase? Finalizing()
    {
        (m_Home as SuperEggHiddenBushHome)?.OnHomeOutEnd();
        return base.Finalizing();
    }

    public override void Destruct()
    {
        base.Destruct();
        Egg.Halt(m_Audio);
    }
}

/// <summary>A super egg leaves its home for the poster.</summary>
public class SuperEggHomeOutToPosterPlacementModel : SuperEggHomeOutPlacementModel
{
    public override PlacementModelBase? Finalizing()
    {
        base.Finalizing();
        return m_Parent.CreatePlacementModel(SuperEggBehaviourModel.PosterHome);
    }
}

/// <summary>The home that an egg has just left, and does not go back to.</summary>
public class SuperEggHomeOutToHomerParams(SuperEggsHome? home) : PlacementModelBaseParams
{
    public SuperEggsHome? m_Home = home;
}

/// <summary>A super egg leaves its home for another.</summary>
public class SuperEggHomeOutToHomerPlacementModel : SuperEggHomeOutPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_Parent.GetAbove<SuperEggHiddenBushHome>()?.OnHomeOutStart();
    }

    public override PlacementModelBase? Finalizing()
    {
        base.Finalizing();
        return Egg.GoHomeOrStop(new(m_Parent.GetAbove<SuperEggsHome>()));
    }
}
