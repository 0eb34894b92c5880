namespace Marrowvale.Engine.Tree;

/// <summary>The names of the 32 layers by which cameras and collider queries choose nodes.</summary>
public static class Layers
{
    public const int All = ~0;

    private static readonly string?[] Names = new string?[32];

    public static void Define(int layer, string name) => Names[layer] = name;

    /// <summary>The layer of that name, or -1.</summary>
    public static int Named(string name) => Array.IndexOf(Names, name);

    /// <summary>A mask of the named layers; unknown names add nothing.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            mask |= Named(name) is >= 0 and var layer ? 1 << layer : 0;
        }
        return mask;
    }

    public static bool Includes(int mask, int layer) => (mask & (1 << layer)) != 0;
}
