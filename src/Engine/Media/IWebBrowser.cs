namespace Marrowvale.Engine.Media;

/// <summary>Runs web pages unseen, off the main thread.</summary>
public interface IWebBrowser
{
    /// <summary>Returns at once with an empty page of that size in pixels, which may only ever reach the given origin.</summary>
    IWebPage Open(Uri origin, int width, int height);
}
