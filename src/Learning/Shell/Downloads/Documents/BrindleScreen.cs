namespace Marrowvale.Learning.Shell.Downloads.Documents;

/// <summary>The picture of one information screen.</summary>
public sealed class BrindleScreen
{
    public string? imageurl;
}
