namespace Marrowvale.Game.Islands.Mountain.Mines;

/// <summary>The pick, which hammers at crystal rocks.</summary>
public class MineTool : UniversalHitTool<MineHitTarget>;
