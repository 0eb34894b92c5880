namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The hash of the first egg that left the poster, once one has.</summary>
public class SuperEggManagerMicroSaveData : StateMicroSaveData
{
    public int[] m_Hashes = [];
}
