namespace Marrowvale.Learning.Shell;

/// <summary>The payload of a tapped push notification.</summary>
public sealed class WebEngagePushCallbackResponse
{
    public UserData? userData;
    public string? deeplink;
}
