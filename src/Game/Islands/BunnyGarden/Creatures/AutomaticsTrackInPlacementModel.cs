namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal hops along a track, point by point, to its innermost place.</summary>
public class AutomaticsTrackInPlacementModel : StandardDynamicPlacementModel
{
    /// <summary>The point being approached.</summary>
    protected int m_Index;
    protected float m_TrackSpeed = 1;

    public override void Construct() => Parentize(0);

    public override void InstantFinalization()
    {
        TrackHops.PutOn(GetTransform(), GetTrack()[^1]);
        Finalizing()?.InstantFinalization();
    }

    public virtual void Parentize(int index)
    {
        m_Index = index + 1;
        TrackHops.Start(GetTransform(), GetTrack()[index], GetTrack()[m_Index], m_TrackSpeed, ParentizeEnd);
    }

    /// <summary>Switches to the state that follows the last hop.</summary>
    public virtual PlacementModelBase? Finalizing() => null;

    public virtual Node[] GetTrack() => [];

    private void ParentizeEnd()
    {
        if (m_Index < GetTrack().Length - 1)
        {
            Parentize(m_Index);
            return;
        }
        Finalizing();
    }
}
