namespace Marrowvale.Game.Islands.Castle;

/// <summary>Marks a holder in which the magic tree still works its magic.</summary>
public class MagicTreePlaceMarker : Component;
