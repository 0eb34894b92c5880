namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Marks a body that the shipyard's hand tools work on.</summary>
public class BoilPistolMarker : Component;
