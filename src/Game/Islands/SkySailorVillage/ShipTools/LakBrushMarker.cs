namespace Marrowvale.Game.Islands.SkyVillage.ShipTools;

/// <summary>Marks a hull that is there to be lacquered.</summary>
public class LakBrushMarker : Component;
