namespace Marrowvale.Game.Islands.BunnyGarden;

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

    /// <summary>It goes on with its life on the ground, so it must not be left hanging on the trunk.</summary>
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
