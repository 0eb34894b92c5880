namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel climbs from its house down to the ground.</summary>
public class SquirlHouseOutPlacementModel : SquirlClimbTrackPlacementModel
{
    public override Node[] GetTrack() => Tree.GetOutsideTrack().GetTrack();

    public override PlacementModelBase? Finalizing() =>
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt, "", new AutomaticsTrackOutMarkParams());
}
