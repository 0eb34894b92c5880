namespace Marrowvale.Game.Islands.Castle;

/// <summary>The shepherd's fife, played like any other instrument.</summary>
public class SheepFife : InstrumentAM;
