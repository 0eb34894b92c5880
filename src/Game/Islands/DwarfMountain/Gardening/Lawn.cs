namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Marks a patch of grass that can be mown and raked.</summary>
public class Lawn : Component;
