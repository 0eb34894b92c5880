namespace Marrowvale.Learning.Shell.Notifications.Payloads;

/// <summary>The size of an in-app message on a wide screen.</summary>
public sealed class Landscape
{
    public int height;
}
