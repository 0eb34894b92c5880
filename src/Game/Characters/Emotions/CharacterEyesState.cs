namespace Marrowvale.Game.Characters;

/// <summary>What a character's eyes do.</summary>
public enum CharacterEyesState
{
    /// <summary>Blinking.</summary>
    Auto = 0,
    Closed = 1,
    Opened = 2,
    Specific1 = 3,
    Specific2 = 4,
    Specific3 = 5,

    /// <summary>Shut, and deaf to everything but <see cref="UnLockClosed"/>.</summary>
    LockClosed = 6,
    UnLockClosed = 7,
    All = 8,
}
