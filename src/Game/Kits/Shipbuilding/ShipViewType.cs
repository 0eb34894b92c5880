namespace Marrowvale.Game.Kits;

/// <summary>The kinds of a ship's parts, in the order of the station's tabs.</summary>
public enum ShipViewType
{
    Body = 0,
    Baloon = 1,
    Tail = 2,
    Wings = 3,
}
