namespace Marrowvale.Game.Creatures;

// Markers and records that nothing reads.

/// <summary>Marks a hook on a flying ship; nothing asks for it.</summary>
public class ShipHook : AdvancedBehaviour_Old;
