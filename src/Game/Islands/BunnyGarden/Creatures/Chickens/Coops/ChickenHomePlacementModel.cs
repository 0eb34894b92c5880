/*
 * Brings a chick into its coop in two stages. FixedUpdate first runs it over the ground to the
 * home position; at the path's end EndPointReached takes the home's track, and Parentize and
 * ParentizeEnd call each other hop by hop until Finalizing switches to HomeIdle.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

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
        // On the track the hops carry on by themselves through ParentizeEnd; after a turn back,
        // this model must plan no more paths.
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
        // Without a path the inherited Update does nothing and cannot pull against the hops.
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
        // Skips run and hops by placing the chick on the last node; an empty track changes
        // nothing.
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
        // With three nodes, the first hop leaves m_Index at 1, below 2, so another follows; the
        // second ends the walk.
        if (m_Index < _track.Length - 1)
        {
            Parentize(m_Index);
            return;
        }

        Finalizing();
    }
}
