namespace Marrowvale.Learning.Shell;

/// <summary>How the system presents a push notification.</summary>
public sealed class Aps
{
    public int ContentAvailable;
    public Alert? alert;
    public int MutableContent;
    public string? category;
    public string? sound;
}
