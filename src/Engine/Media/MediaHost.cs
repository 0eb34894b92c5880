namespace Marrowvale.Engine.Media;

/// <summary>The outside programs behind video and web pages. Without one, its components report an error.</summary>
public static class MediaHost
{
    public static IVideoDecoder? VideoDecoder { get; set; }

    public static IWebBrowser? Browser { get; set; }
}

/// <summary>Takes a picture as opaque RGBA rows from the top. The pixels are lent for the call only.</summary>
public delegate void FrameSink(ReadOnlySpan<byte> pixels, int width, int height);
