using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A crater in which a guest bobs up and sinks again.</summary>
public class SnapperHolderLavaHole : SnapperHolderGhost;
