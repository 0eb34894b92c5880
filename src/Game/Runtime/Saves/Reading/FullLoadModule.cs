namespace Marrowvale.Game.Runtime;

/// <summary>The base of the modules that load a whole island; they differ in where the document comes from.</summary>
public class FullLoadModule : LoadModuleBase;
