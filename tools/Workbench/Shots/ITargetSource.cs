namespace Marrowvale.Workbench.Shots;

/// <summary>A family of things to take pictures of. It is asked while a world with the game's content is open.</summary>
internal interface ITargetSource
{
    IEnumerable<Target> List();

    /// <summary>The targets of a name that is not in the list, such as one with a position in it.</summary>
    IEnumerable<Target> Unlisted(string name) => [];
}
