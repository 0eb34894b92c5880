namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Marks an endless can whose water also does for plants that take only magic water.</summary>
public class WaterCan_Magical : Component;
