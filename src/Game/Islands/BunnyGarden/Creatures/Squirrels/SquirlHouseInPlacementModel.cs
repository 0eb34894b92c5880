namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A squirrel backs down from its home into its house.</summary>
public class SquirlHouseInPlacementModel : SquirlClimbTrackPlacementModel
{
    public SquirlHouseInPlacementModel()
    {
        m_TrackSpeed = 3;
        m_Invert = true;
    }

    public override Node[] GetTrack() => Tree.GetinsideTrack().GetTrack();

    public override PlacementModelBase? Finalizing() => m_Parent.CreatePlacementModel(SquirlBehaviourModel.HouseIdle);
}
