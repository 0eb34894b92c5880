namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal hops back along a track, from its innermost place to the point in front of the home.</summary>
public class AutomaticsTrackOutPlacementModel : StandardDynamicPlacementModel
{
    /// <summary>The point being approached.</summary>
    protected int m_Index;
    protected float m_TrackSpeed = 1;

    public override void Construct() => Parentize(GetTrack().Length - 1);

    public override void InstantFinalization() => Finalizing()?.InstantFinalization();

    public virtual void Parentize(int index)
    {
        m_Index = index - 1;
        TrackHops
            .Start(GetTransform(), GetTrack()[index], GetTrack()[m_Index], m_TrackSpeed, ParentizeEnd)
            .OnLateFrame();
    }

    /// <summary>Switches to the state that follows the last hop.</summary>
    public virtual PlacementModelBase? Finalizing() => null;

    public virtual Node[] GetTrack() => [];

    private void ParentizeEnd()
    {
        if (m_Index >= 1)
        {
            Parentize(m_Index);
            return;
        }
        Finalizing();
    }
}
