namespace Marrowvale.Game.Islands.SkyVillage.Raft;

/// <summary>What the raft's keeper shows.</summary>
public enum RaftEmotion
{
    Smile,
    Negative,
    Attention,
    Diamond,
    None,
}
