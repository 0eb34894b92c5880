namespace Marrowvale.Game.Runtime.Saves.Reading;

/// <summary>Brings along what the child took on the ship.</summary>
public class ProjectShareLoadModule() : ShareLoadModuleBase(SaveKeys.ProjectShare);
