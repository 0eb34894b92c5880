namespace Marrowvale.Game.Characters.Seats;

/// <summary>The way a holder makes its guest face.</summary>
public enum HorseSnapDirection
{
    Any = 0,
    Left = 1,
    Right = 2,
}
