namespace Marrowvale.Game.Islands.Mountain.Mines;

/// <summary>A crater in which a guest bobs up and sinks again.</summary>
public class SnapperHolderLavaHole : SnapperHolderGhost;
