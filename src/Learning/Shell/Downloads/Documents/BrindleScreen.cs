namespace Marrowvale.Learning.Shell;

/// <summary>The picture of one information screen.</summary>
public sealed class BrindleScreen
{
    public string? imageurl;
}
