namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Which of the raft's lamps are lit.</summary>
public class RaftTabloMicroSaveData : StateMicroSaveData
{
    public bool[] Lights = new bool[5];
}
