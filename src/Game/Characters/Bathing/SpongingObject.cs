namespace Marrowvale.Game.Characters;

/// <summary>A sponge: wipes off patches of any kind.</summary>
public class SpongingObject : BathTool;
