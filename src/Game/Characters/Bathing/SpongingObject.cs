namespace Marrowvale.Game.Objects.Tools;

/// <summary>A sponge: wipes off patches of any kind.</summary>
public class SpongingObject : BathTool;
