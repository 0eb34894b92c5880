namespace Marrowvale.Game.Kits;

/// <summary>The parts that a dragon house is built from.</summary>
public enum DragonHouseViewType
{
    Body = 0,
    Window = 1,
    Head = 2,
    Tail = 3,
    Antena = 4,
    Undefined = 5,
}
