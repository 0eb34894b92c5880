namespace Brindle.Core.Entities.VideoContent;

/// <summary>One page of the videos offered to a child.</summary>
public sealed class VideoContentDTO
{
    public Page? page;
    public List<Video>? video;
}
