namespace Marrowvale.Game.Islands.GardenCreatures.Hogs;

/// <summary>The hedgehogs' den.</summary>
public class HogHome : AutomaticsGardensHome;
