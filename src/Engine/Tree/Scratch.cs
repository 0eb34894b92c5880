namespace Marrowvale.Engine.Tree;

/// <summary>A list borrowed for one <c>using</c> block, so that code which runs every frame leaves no garbage.</summary>
public readonly ref struct Scratch<T>
{
    private static readonly Stack<List<T>> Spare = new();

    private Scratch(List<T> items) => Items = items;

    public List<T> Items { get; }

    public static Scratch<T> Rent() => new(Spare.TryPop(out var list) ? list : []);

    public void Dispose()
    {
        Items.Clear();
        Spare.Push(Items);
    }
}
