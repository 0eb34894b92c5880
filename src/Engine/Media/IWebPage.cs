using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Engine.Media;

/// <summary>One page in a browser. Commands return at once and keep their order; what comes of them is news.</summary>
public interface IWebPage : IDisposable
{
    void Load(Uri address);

    /// <summary>Answered by a <see cref="PageNews.ScriptEnded" /> with the same ticket, unless the page fails first.</summary>
    void Run(string script, int ticket);

    /// <summary>The place is in page pixels from the top left.</summary>
    void Point(PagePointer action, Vec2 place);

    /// <summary>A page that nobody looks at need not send pictures.</summary>
    void SetWatched(bool watched);

    bool TryTakeNews([NotNullWhen(true)] out PageNews? news);

    /// <summary>Shows the latest picture, if it is a new one.</summary>
    void TakePicture(FrameSink show);
}

/// <summary>What the pointer does on a page.</summary>
public enum PagePointer
{
    Press,
    Drag,
    Release,
}
