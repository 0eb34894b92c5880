namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The hedgehogs' den.</summary>
public class HogHome : AutomaticsGardensHome;
