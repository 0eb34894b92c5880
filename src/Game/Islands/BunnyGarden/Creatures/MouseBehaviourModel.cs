namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a field mouse, which gathers fruit into its home's store.</summary>
public class MouseBehaviourModel : HogBehaviourModel
{
    public const string IdleWithFruitClip = "IdleWithFruit";

    public MouseHomeOwner m_HouseOwner;

    public MouseBehaviourModel()
    {
        Add(AnimalStates.IdleGroundAlt, typeof(MouseDecisionIdlePlacementModel));
        Add(AnimalStates.Home, typeof(MouseHomePlacementModel));
        Add(AnimalStates.HomeOut, typeof(MouseHomeOutPlacementModel));
        Add(AnimalStates.HomeIdle, typeof(MouseHomeIdlePlacementModel));
        Add(AnimalStates.RandomPointIdle, typeof(MouseIdlePlacementModel));
    }

    /// <summary>Its home's store, if it has a home and there is room.</summary>
    public SnapperHolder? StoreWithRoom =>
        GetHome() is MouseHome { m_Objects: var store } && store.GetFreeSpotIndex(null) != SnapperHolder.NoSpot
            ? store
            : null;

    public override AutomaticsGardensHome? GetHome()
    {
        if (m_Home == null && AutomaticsGardensHome.First<MouseHome>() is { } home && home.m_HouseOwner == m_HouseOwner)
        {
            m_Home = home;
        }
        return m_Home.OrNull();
    }

    /// <summary>There is food in reach, and room for it both on its back and in the store.</summary>
    public bool CanGather(FoodHubTest test) => HasFreeSpot && StoreWithRoom != null && SeesFood(test);
}

/// <summary>Whose a mouse home is.</summary>
public enum MouseHomeOwner
{
    MouseGardens = 0,
    MouseCastle = 1,
}

/// <summary>A field mouse decides between fetching, taking its load home and an idle action; it never strolls.</summary>
public class MouseDecisionIdlePlacementModel : HogDecisionIdlePlacementModel
{
    private MouseBehaviourModel Mouse => (MouseBehaviourModel)m_Parent;

    public override void StartAnimation() =>
        this.Animate(Mouse.IsCarrying ? MouseBehaviourModel.IdleWithFruitClip : AnimalSteps.IdleClip);

    protected override string? Decide(AutomaticsGardensHome home)
    {
        if (Mouse.CanGather(FoodTest))
        {
            return AnimalStates.TakeFruit;
        }
        if (Mouse.IsCarrying)
        {
            return AnimalStates.Home;
        }
        return this.StandsOn<GardenActivityMarker>() ? AnimalStates.RandomPointIdle : null;
    }
}

/// <summary>A field mouse runs home with its load, and in at a door to its right.</summary>
public class MouseHomePlacementModel : HogHomePlacementModel
{
    public MouseHomePlacementModel() => m_InvertFlip = true;

    public override void StartAnimation() => this.Animate(Hog.IsCarrying ? "RunWithFruit" : AnimalSteps.RunClip);

    public override void InAnimation() { }
}

/// <summary>A field mouse comes out of its home, to the left.</summary>
public class MouseHomeOutPlacementModel : HogHomeOutPlacementModel
{
    public MouseHomeOutPlacementModel() => m_InvertFlip = true;
}

/// <summary>A field mouse puts its load into the store, and rests until there is more to fetch.</summary>
public class MouseHomeIdlePlacementModel : HogHomeIdlePlacementModel
{
    private Snapper? _stored;

    private MouseBehaviourModel Mouse => (MouseBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: false);
        this.Animate(AnimalSteps.IdleClip);
    }

    /// <summary>A save may bring the mouse home, and its load must not be saved half-way into the store.</summary>
    public override void InstantFinalization() =>
        _stored.OrNull()?.Run<BehaviourModelBase>(load => load.InstantFinalization());

    public override void ReleaseObject() =>
        Run<HogSnapperHolder>(back =>
        {
            if (Mouse.StoreWithRoom is { } store && back.GetAnySnappedSnapper() is { } load)
            {
                // The load may still be sliding onto its back, and then refuses every other state.
                load.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
                back.ForcedRelease(load);
                store.Snap(load);
                _stored = load;
            }
        });

    protected override bool WantsOut() => Mouse.CanGather(FoodTest);
}

/// <summary>A field mouse's idle moment; with a load it has no paws free for actions.</summary>
public class MouseIdlePlacementModel : HogIdlePlacementModel
{
    private const float LongestRest = 3;

    public override void ConstructOwn()
    {
        var isCarrying = ((HogBehaviourModel)m_Parent).IsCarrying;
        if (isCarrying || !TryAction())
        {
            m_Time = Rng.Range(RestSeconds, LongestRest);
            this.Animate(isCarrying ? MouseBehaviourModel.IdleWithFruitClip : AnimalSteps.IdleClip);
        }
    }
}

/// <summary>A field mouse's home, with the store that it fills.</summary>
public class MouseHome : AutomaticsGardensHome
{
    public SnapperHolder m_Objects = null!;
    public MouseHomeOwner m_HouseOwner;

    public SnapperHolder GetObjectsSnapperHolder() => m_Objects;

    public MouseHomeOwner GetHouseOwner() => m_HouseOwner;
}

/// <summary>The store of a field mouse's home.</summary>
public class MouseObjectsSnapperHolder : SnapperHolder;

/// <summary>The doorway into which the child can put a field mouse straight to rest.</summary>
public class MouseSnapperHoler : SnapperHolder
{
    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) =>
        snapper.MoveIn(parent, AnimalStates.HomeIdle);
}
