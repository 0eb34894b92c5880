namespace Marrowvale.Learning.Shell;

/// <summary>The payload of a tapped push notification.</summary>
public sealed class WebEngagePushCallbackResponse
{
    public UserData? userData;
    public string? deeplink;
}

/// <summary>What a push notification carries.</summary>
public sealed class UserData
{
    public string? source;
    public Aps? aps;
    public List<CustomData> customData = [];
    public string? experiment_id;
    public string? notification_id;
    public string? license_code;
    public List<CtaList> cta_list = [];
    public ExpandableDetails? expandableDetails;
}

/// <summary>How the system presents a push notification.</summary>
public sealed class Aps
{
    public int ContentAvailable;
    public Alert? alert;
    public int MutableContent;
    public string? category;
    public string? sound;
}

/// <summary>A value that the sender added; one whose key holds "Screen" names the screen to open.</summary>
public sealed class CustomData
{
    public string? key;
    public string? value;
}

/// <summary>One of the actions that a push notification offers.</summary>
public sealed class CtaList
{
    public MainCta? mainCta;
}

/// <summary>What a push notification shows when it is unfolded.</summary>
public sealed class ExpandableDetails
{
    public string? message;
    public string? style;
    public string? image;
    public int ratingScale;
    public string? category;
}

/// <summary>The words of a push notification.</summary>
public sealed class Alert
{
    public string? title;
    public string? body;
}

/// <summary>Where an action of a push notification leads.</summary>
public sealed class MainCta
{
    public string? ctaId;
    public string? deeplink;
}
