namespace Marrowvale.Game.Runtime;

/// <summary>How the loading of one document went.</summary>
public enum LoadResult
{
    JsonLoaded = 0,
    JsonNotExist = 1,
    Error = 2,
}
