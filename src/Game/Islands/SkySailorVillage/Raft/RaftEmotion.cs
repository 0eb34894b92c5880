namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>What the raft's keeper shows.</summary>
public enum RaftEmotion
{
    Smile,
    Negative,
    Attention,
    Diamond,
    None,
}
