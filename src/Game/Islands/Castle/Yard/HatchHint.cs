namespace Marrowvale.Game.Islands.Castle.Yard;

/// <summary>Shows that the hen wants an egg.</summary>
public class HatchHint : StaticHint;
