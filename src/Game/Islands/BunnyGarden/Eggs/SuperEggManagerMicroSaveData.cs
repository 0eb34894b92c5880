namespace Marrowvale.Game.Islands.Gardens.Eggs;

/// <summary>The hash of the first egg that left the poster, once one has.</summary>
public class SuperEggManagerMicroSaveData : StateMicroSaveData
{
    public int[] m_Hashes = [];
}
