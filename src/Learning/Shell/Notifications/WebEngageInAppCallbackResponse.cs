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
