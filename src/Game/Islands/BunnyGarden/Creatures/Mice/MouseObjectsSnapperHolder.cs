namespace Marrowvale.Game.Islands.GardenCreatures.Mice;

/// <summary>The store of a field mouse's home.</summary>
public class MouseObjectsSnapperHolder : SnapperHolder;
