namespace Marrowvale.Engine.Numerics;

/// <summary>A hash of a text that is the same in every run, so it may be stored (FNV-1a).</summary>
public static class TextHash
{
    public static int Of(ReadOnlySpan<char> text)
    {
        var hash = 2166136261;
        foreach (var character in text)
        {
            hash = (hash ^ character) * 16777619;
        }
        return (int)hash;
    }
}
