namespace Marrowvale.Game.Characters;

/// <summary>The living rock of the giants' harbour.</summary>
public class GiantRock : GiantCharacter;
