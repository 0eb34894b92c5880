namespace Marrowvale.Game.Characters;

/// <summary>The way a holder makes its guest face.</summary>
public enum HorseSnapDirection
{
    Any = 0,
    Left = 1,
    Right = 2,
}
