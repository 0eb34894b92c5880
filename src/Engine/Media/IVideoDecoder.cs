namespace Marrowvale.Engine.Media;

/// <summary>Turns MP4 data into pictures and sound, off the main thread.</summary>
public interface IVideoDecoder
{
    /// <summary>Returns at once, and takes over <paramref name="mp4" />.</summary>
    IVideoStream Open(Stream mp4);
}
