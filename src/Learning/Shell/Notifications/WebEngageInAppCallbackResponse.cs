namespace Marrowvale.Learning.Shell;

/// <summary>The payload of a tapped in-app message.</summary>
public sealed class WebEngageInAppCallbackResponse
{
    public string? id;
    public string? description;
    public string? layoutId;
    public List<CustomDataForInApp> actions = [];
    public bool showTitle;
    public bool canMinimize;
    public LayoutAttributes? layoutAttributes;
    public Config? config;
    public bool canClose;
    public string? notificationEncId;
    public string? direction;
    public bool isActive;
}

/// <summary>A button of an in-app message.</summary>
public sealed class CustomDataForInApp
{
    public string? actionEId;
    public string? actionText;
    public string? actionLink;
    public string? actionCategory;
    public string? actionTarget;
    public bool isPrime;
    public string? type;
    public int sdkId;
}

/// <summary>How an in-app message is laid out and moves.</summary>
public sealed class LayoutAttributes
{
    public int logoHeight;
    public int responsiveThreshold;
    public string? exitAnimation;
    public bool allowLandscape;
    public string? type;
    public string? icon_url;
    public ImageSteps? image_steps;
    public string? close_text;
    public Portrait? portrait;
    public int animDuration;
    public string? entryAnimation;
    public Landscape? landscape;
}

/// <summary>The colours and letters of an in-app message.</summary>
public sealed class Config
{
    public bool hideLogo;
    public string? backgroundColor;
    public string? descriptionColor;
    public string? fontFamily;
}

/// <summary>The picture of an in-app message in three sizes.</summary>
public sealed class ImageSteps
{
    public string? s2;
    public string? s1;
    public string? s3;
}

/// <summary>The size of an in-app message on an upright screen.</summary>
public sealed class Portrait
{
    public int height;
}

/// <summary>The size of an in-app message on a wide screen.</summary>
public sealed class Landscape
{
    public int height;
}
