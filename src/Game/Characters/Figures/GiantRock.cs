namespace Marrowvale.Game.Characters.Figures;

/// <summary>The living rock of the giants' harbour.</summary>
public class GiantRock : GiantCharacter;
