namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Marks a hull that is there to be lacquered.</summary>
public class LakBrushMarker : Component;
