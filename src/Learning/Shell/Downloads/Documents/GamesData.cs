namespace Marrowvale.Learning.Shell;

/// <summary>One of the publisher's games.</summary>
public sealed class GamesData
{
    public string? id;
    public string? iconfilename;
    public string? iconlink;
    public string? gameurl;
    public int priority;
}
