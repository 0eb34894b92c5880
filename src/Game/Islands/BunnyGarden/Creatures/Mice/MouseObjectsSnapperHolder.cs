namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The store of a field mouse's home.</summary>
public class MouseObjectsSnapperHolder : SnapperHolder;
