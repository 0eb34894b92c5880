namespace Brindle.Core.Entities.VideoContent;

/// <summary>Where a page of videos lies among the others.</summary>
public sealed class Page
{
    public string? prevUrl;
    public string? nextUrl;
    public int totalCount;
}
