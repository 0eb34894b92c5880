namespace Marrowvale.Game.Islands.Castle.Chambers;

/// <summary>The bathroom's sponge.</summary>
public class Sponge : SpongingObject;
