namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The squirrel's tree. Its own track leads up from the ground to the home.</summary>
public class SquirlHome : AutomaticsGardensHome
{
    /// <summary>From the home to the house.</summary>
    public AutomaticsGardensTrack m_InsideTrack = null!;

    /// <summary>From the house to the ground.</summary>
    public AutomaticsGardensTrack m_OutsideTrack = null!;

    public AutomaticsGardensTrack GetinsideTrack() => m_InsideTrack;

    public AutomaticsGardensTrack GetOutsideTrack() => m_OutsideTrack;
}
