namespace Marrowvale.Game.Islands.DwarfMountain;

// Markers and records that nothing reads.

/// <summary>A marker for buttons, without behaviour.</summary>
public class AlphaButton : Component;
