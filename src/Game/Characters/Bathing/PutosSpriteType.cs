namespace Marrowvale.Game.Characters;

/// <summary>What a patch on a body shows.</summary>
public enum PutosSpriteType
{
    /// <summary>Foam.</summary>
    Putos = 0,
    Hearts = 1,
    DirtLeaves = 2,
    Web = 3,
    Fish = 4,
    Cream = 5,

    /// <summary>Worms.</summary>
    Warms = 6,
    Flys = 7,

    /// <summary>A free slot.</summary>
    None = 8,
    BrownDirt = 9,
}
