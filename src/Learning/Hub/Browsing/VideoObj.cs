namespace Marrowvale.Learning.Hub;

/// <summary>A video as content can list it; the lists themselves come from the services.</summary>
public sealed class VideoObj
{
    public int ID;
    public string TumbnailURL = "";
    public string Title = "";
    public string VideoUrl = "";
}
