namespace Marrowvale.Learning.Sdk;

/// <summary>Reports which advert led to the installation.</summary>
public sealed class BrindleASABody
{
    public string? SessionID;
    public string? AttributionData;
    public int UserID;
    public string? GameID;
    public string? SDKVersion;
    public string? FlowType;
}
