namespace Marrowvale.Game.Islands.SkyVillage.Raft;

/// <summary>Which of the raft's lamps are lit.</summary>
public class RaftTabloMicroSaveData : StateMicroSaveData
{
    public bool[] Lights = new bool[5];
}
