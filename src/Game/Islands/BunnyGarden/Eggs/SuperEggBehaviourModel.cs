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
