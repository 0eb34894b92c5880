namespace Marrowvale.Game.Runtime;

/// <summary>How the re-creation of one object went.</summary>
public enum DynamicObjectBuildResult
{
    Ok = 0,
    Error = 1,

    /// <summary>Its parent is not there yet; try again later.</summary>
    ObjectNotFoundIsScene = 2,
}
