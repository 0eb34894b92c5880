namespace Marrowvale.Game.Runtime;

/// <summary>What one component saves of itself. A subclass's name and public fields are the save format.</summary>
public class StateMicroSaveData;
