namespace Brindle.Core.Entities.Product;

/// <summary>The publisher's settings for this game; switches are on at 1.</summary>
public sealed class BrindleGlobalConfig
{
    public int CompulsoryFrequency;
    public int NumConsWrongAns;
    public int PlayerCount;
    public int ReviveFrequency;
    public int Timer;
    public int DefaultPlayerCreate;
    public int Clevertap;
    public int iosAttributionEnable;
    public int FirebaseDynamicLinkApiEnable;
    public string? TracingURL;
}
