namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Marks ground on which a walking animal keeps busy with idle actions, and so keeps looking for food.</summary>
public class GardenActivityMarker : Component;
