/*
 * Walks the animal along a built path, then moves it from track point to track point.
 * EndPointReached starts the first hop, and each hop's tween ends in ParentizeEnd, which starts
 * another or calls Finalizing. Subclasses supply the track and the state that follows.
 * InstantFinalization goes straight to the last point and finalizes the successor too.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal walks to its home and then hops in along the home's track.</summary>
public class AutomaticsMoveAndTrackPlacementModel : AutomaticsMovePlacementModel
{
    /// <summary>The track point being approached.</summary>
    protected int m_Index;
    protected float m_TrackSpeed = 1;

    public override void Construct()
    {
        base.Construct();
        BuildPath();
    }

    public override void EndPointReached()
    {
        UnregisterFromOrdering();
        m_Path = null;
        Parentize(0);
    }

    public override void InstantFinalization()
    {
        UnregisterFromOrdering();
        m_Index = GetTrack().Length - 1;
        TrackHops.PutOn(GetTransform(), GetTrack()[m_Index]);
        Finalizing()?.InstantFinalization();
    }

    public virtual void Parentize(int index)
    {
        // The index is the point being left, so it may be at most the track's length minus 2.
        m_Index = index + 1;
        var node = GetTransform();
        var from = GetTrack()[index];
        var to = GetTrack()[m_Index];
        // Parenting to the start point with zeroed position and angles puts the animal exactly
        // there; under the target, the hop is then a tween to local zero.
        node.SetParent(from);
        node.LocalPosition = Vec3.Zero;
        node.LocalAngles = Vec3.Zero;
        node.SetParent(to);
        RefreshOwnBodies();

        var seconds = TrackHops.Length(from, to) / m_TrackSpeed;
        FreshTween().LocalPosition(Vec3.Zero, seconds).LocalScale(Vec3.One, seconds).FinishMethod(ParentizeEnd).Go();
    }

    /// <summary>Switches to the state that follows the last hop.</summary>
    public virtual PlacementModelBase? Finalizing() => null;

    public virtual Node[] GetTrack() => [];

    private void ParentizeEnd()
    {
        // With four points, an m_Index of 1 or 2 starts another hop, and 3 ends the run.
        if (m_Index < GetTrack().Length - 1)
        {
            Parentize(m_Index);
            return;
        }
        Finalizing();
    }
}
