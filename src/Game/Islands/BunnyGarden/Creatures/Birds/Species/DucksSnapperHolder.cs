namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The nest by the duck pond.</summary>
public class DucksSnapperHolder : OwlSnapperHolder;
