namespace Tumbocraft.Services.Utils;

/// <summary>Tells whether a group of settings differs from when it was last asked.</summary>
public class HashDifs
{
    private int m_PrevHash;

    // Not a plain sum, which would miss two colours changing places.
    public static int GetHash<T>(params ReadOnlySpan<T> values)
    {
        var hash = 0;
        foreach (var value in values)
        {
            hash = unchecked(hash * 31 + (value?.GetHashCode() ?? 0));
        }
        return hash;
    }

    public bool Push<T>(params ReadOnlySpan<T> values)
    {
        var before = m_PrevHash;
        m_PrevHash = GetHash(values);
        return m_PrevHash != before;
    }
}
