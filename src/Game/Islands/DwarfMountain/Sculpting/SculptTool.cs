namespace Marrowvale.Game.Islands.Mountain.Sculpting;

/// <summary>The sculptor's hammer, which chips at blocks of stone.</summary>
public class SculptTool : UniversalHitTool<SculptHitTarget>;
