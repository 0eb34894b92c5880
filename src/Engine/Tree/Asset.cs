namespace Marrowvale.Engine.Tree;

/// <summary>Authored data that lives outside any tree and is shared by all who use it: art, clips, parameters.</summary>
public abstract class Asset : Identified, IShared
{
    // Assets may outlive a world, so they count apart from the things in it.
    [ProcessWide]
    private static int _count = 1 << 27;

    protected Asset()
        : base(Interlocked.Increment(ref _count)) { }

    public string Name { get; set; } = "";

    public override string ToString() => $"{GetType().Name} \"{Name}\"";
}
