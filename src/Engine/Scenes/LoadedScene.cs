namespace Marrowvale.Engine.Scenes;

/// <summary>The trees that were loaded together and will go together.</summary>
public sealed class LoadedScene : IShared
{
    internal LoadedScene(string name, bool adoptsNewNodes = false)
    {
        Name = name;
        AdoptsNewNodes = adoptsNewNodes;
    }

    public string Name { get; }

    public IReadOnlyList<Node> Roots => RootList;

    internal bool AdoptsNewNodes { get; }
    internal List<Node> RootList { get; } = [];

    public override string ToString() => Name;

    internal void DestroyAll()
    {
        // Tear-down callbacks may add roots; one that is dying already leaves by itself.
        while (RootList.Find(root => !root.IsDying) is { } next)
        {
            next.DestroyNow();
        }
    }
}
