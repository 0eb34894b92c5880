namespace Marrowvale.Learning.Shell;

/// <summary>The words of a push notification.</summary>
public sealed class Alert
{
    public string? title;
    public string? body;
}
