namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The colour of each egg on the progress board, as 0xAARRGGBB; 0 for one that was never painted.</summary>
public class GardensPosterProgressData : StateMicroSaveData
{
    public List<uint> ValueC = [];
}
