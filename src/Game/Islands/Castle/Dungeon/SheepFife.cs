namespace Marrowvale.Game.Islands.Castle.Dungeon;

/// <summary>The shepherd's fife, played like any other instrument.</summary>
public class SheepFife : InstrumentAM;
