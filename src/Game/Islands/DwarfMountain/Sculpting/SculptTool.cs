namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The sculptor's hammer, which chips at blocks of stone.</summary>
public class SculptTool : UniversalHitTool<SculptHitTarget>;
