using static Marrowvale.Game.Islands.BunnyGarden.VikingsChickenChildBehviourModel;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick that has a coop of its own kind to walk into when its hen is away.</summary>
public class ChickenSlaveBehaviourModel : VikingsChickenChildBehviourModel
{
    private ComplexBirdHome? m_Home;

    public ChickenSlaveBehaviourModel()
    {
        Add(PlacementStates.IdleGround, typeof(ChickenSlaveIdleGroundPlacementModel));
        Add(AnimalStates.Home, typeof(ChickenHomePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(ChickenHomeIdlePlacementModel));
        Add(AnimalStates.HomeOut, typeof(ChickenSlaveHomeOutPlacementModel));
    }

    public ComplexBirdHome? GetHome() => m_Home = ComplexBirdHome.Of(m_Type, known: m_Home);

    /// <summary>The chick's own way into its home; empty if it has none.</summary>
    public Node[] GetHomeTrack() => GetHome()?.GetTrack(GetIndex()) ?? [];
}

/// <summary>The decision of a chick that only goes home if it can get there on foot.</summary>
public class ChickenSlaveIdleGroundPlacementModel : VikingsChickenChildAutoPlacementModel
{
    public override bool CanGoHome() => ((ChickenSlaveBehaviourModel)m_Parent).GetHome()?.IsGroundHome() == true;
}

/// <summary>A chick runs to its coop and walks its track into it.</summary>
public class ChickenHomePlacementModel : VikingsChickenChildAutoPlacementModel
{
    /// <summary>The point being approached.</summary>
    protected int m_Index;

    /// <summary>The chick is on the track, and no longer looks out for its hen.</summary>
    protected bool m_TrackState;
    protected float m_TrackSpeed = 1;

    // Homes can change their kind while the chick is half way in.
    private Node[] _track = [];

    private ChickenSlaveBehaviourModel Slave => (ChickenSlaveBehaviourModel)m_Parent;

    public override void FixedUpdate()
    {
        if (m_TrackState || GroundPath.Instance == null || Chick.TurnBackForMaster(m_Hash))
        {
            return;
        }

        if (m_Path is null && Slave.GetHome() is { } home)
        {
            RunTo(home.GetHomePosition().XY);
        }

        NoticeEndOfPath();
    }

    public override void EndPointReached()
    {
        m_Path = null;
        _track = GetTrack(Chick.GetIndex());
        if (_track.Length == 0)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
            return;
        }

        Run<AnimalsAutoEmotions>(emotions => emotions.StopAuto());
        UnregisterFromOrdering();
        m_TrackState = true;
        Parentize(0);
    }

    public override void InstantFinalization()
    {
        if (GetTrack(Chick.GetIndex()) is [.., var inside])
        {
            UnregisterFromOrdering();
            TrackHops.PutOn(GetTransform(), inside);
            Finalizing()?.InstantFinalization();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        Run<AnimalsAutoEmotions>(emotions => emotions.StartAuto());
    }

    public virtual void Parentize(int index)
    {
        m_Index = index + 1;
        var from = _track[index];
        var to = _track[m_Index];
        TrackHops.Start(GetTransform(), from, to, m_TrackSpeed, ParentizeEnd);
        this.Face(right: to.Position.X > from.Position.X);
    }

    public virtual Node[] GetTrack(int index) => Slave.GetHome()?.GetTrack(index) ?? [];

    public virtual PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);

    private void ParentizeEnd()
    {
        if (m_Index < _track.Length - 1)
        {
            Parentize(m_Index);
            return;
        }

        Finalizing();
    }
}

/// <summary>A chick sits in its coop until its hen is back, or a food hub tells of a seed.</summary>
public class ChickenHomeIdlePlacementModel : StandardDynamicPlacementModel
{
    public override void Construct()
    {
        SetProcessing(true);
        RefreshOwnBodies();
        this.PlayChickClip(AnimalSteps.IdleClip);
    }

    public override void FixedUpdate()
    {
        var chick = (VikingsChickenChildBehviourModel)m_Parent;
        if (FoodHub.Instance != null && InterruptWithFood(chick, AnimalStates.HomeOut))
        {
            return;
        }

        if (!InterruptMasterGotInToPerimeter(chick, 0, AnimalStates.HomeOut))
        {
            InterruptMasterDragedInToPerimeter(chick, 0, AnimalStates.HomeOut);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}

/// <summary>A chick walks its track out of the coop.</summary>
public class ChickenSlaveHomeOutPlacementModel : AutomaticsTrackOutPlacementModel
{
    // Homes can change their kind while the chick is half way out.
    private Node[]? _track;

    public override void Construct()
    {
        if (GetTrack().Length == 0)
        {
            m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
            return;
        }

        base.Construct();
        this.PlayChickClip(AnimalSteps.RunClip);
    }

    public override void InstantFinalization()
    {
        TrackHops.PutOn(GetTransform(), GetTrack()[0]);
        base.InstantFinalization();
    }

    public override void Parentize(int index)
    {
        base.Parentize(index);
        this.Face(right: GetTrack()[m_Index].Position.X > GetTrack()[index].Position.X);
    }

    public override Node[] GetTrack() => _track ??= ((ChickenSlaveBehaviourModel)m_Parent).GetHomeTrack();

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
}

/// <summary>A coop on the ground, which the chicks of one kind walk into.</summary>
public class ChickenHome : ComplexBirdHome;
