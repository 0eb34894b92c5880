namespace Marrowvale.Learning.Shell;

/// <summary>What a tile knows about its video.</summary>
public sealed class BrindleVideoDetails : Component
{
    public int Id;
    public string VideoURL = "";
    public string VideoThumbnailURL = "";
    public string VideoTitle = "";
    public int VideoLength;
}
