namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Recoloured copies of pages: the processor is slow at recolouring each time that it draws.</summary>
[ProcessWide]
internal static class Recoloured
{
    private static readonly Dictionary<(Page Page, ColourFilter Filter), Page> Copies = [];

    /// <summary>The same page in the colours that a filter gives it.</summary>
    public static Page Of(Page page, ColourFilter filter)
    {
        page.LastUse = PageCache.Frame;
        if (!Copies.TryGetValue((page, filter), out var copy))
        {
            copy = Copies[(page, filter)] = page.Recoloured(filter.Effect);
        }
        copy.LastUse = PageCache.Frame;
        return copy;
    }

    /// <summary>Lets go of those that the last frame did not need: a colour that changes makes new ones all the time.</summary>
    public static void Trim()
    {
        foreach (var (key, copy) in Copies)
        {
            if (copy.LastUse < PageCache.Frame - 1 || key.Page.IsReleased)
            {
                copy.Release();
                Copies.Remove(key);
            }
        }
    }
}
