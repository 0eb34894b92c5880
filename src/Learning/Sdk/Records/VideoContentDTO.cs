namespace Brindle.Core.Entities.VideoContent;

/// <summary>One page of the videos offered to a child.</summary>
public sealed class VideoContentDTO
{
    public Page? page;
    public List<Video>? video;
}

/// <summary>Where a page of videos lies among the others.</summary>
public sealed class Page
{
    public string? prevUrl;
    public string? nextUrl;
    public int totalCount;
}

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
