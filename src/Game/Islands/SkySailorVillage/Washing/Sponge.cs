namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The bathroom's sponge.</summary>
public class Sponge : SpongingObject;
