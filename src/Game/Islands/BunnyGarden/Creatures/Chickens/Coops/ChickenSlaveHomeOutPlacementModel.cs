namespace Marrowvale.Game.Islands.BunnyGarden;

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
