namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The pick, which hammers at crystal rocks.</summary>
public class MineTool : UniversalHitTool<MineHitTarget>;
