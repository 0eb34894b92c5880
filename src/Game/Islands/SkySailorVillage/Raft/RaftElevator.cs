namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Makes the raft known as an elevator; it stays on its water.</summary>
public class RaftElevator : ElevatorBase;
