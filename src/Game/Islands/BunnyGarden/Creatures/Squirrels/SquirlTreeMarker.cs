namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks the ground of the squirrel's tree: a squirrel that lands there is at home.</summary>
public class SquirlTreeMarker : Component;
