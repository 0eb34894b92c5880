namespace Brindle.Core.Entities.VideoContent;

/// <summary>A video that is served in chunks.</summary>
public sealed class Video
{
    public int Id;
    public string? VideoURL;
    public string? VideoThumbnailURL;
    public string? VideoTitle;
    public int NoOfVideoChunks;
    public int VideoLength;
    public string? Description;
}
