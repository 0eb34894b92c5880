namespace Marrowvale.Learning.Sdk;

/// <summary>Reports how long a video was watched.</summary>
public sealed class BrindleVideoConsumedAPIBody
{
    public int VideoID;
    public int ScreenTime;
    public int PlayerID;
}
