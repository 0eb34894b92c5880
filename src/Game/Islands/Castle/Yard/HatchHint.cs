namespace Marrowvale.Game.Islands.Castle;

/// <summary>Shows that the hen wants an egg.</summary>
public class HatchHint : StaticHint;
