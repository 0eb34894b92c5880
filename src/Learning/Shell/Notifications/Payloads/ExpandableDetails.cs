namespace Marrowvale.Learning.Shell;

/// <summary>What a push notification shows when it is unfolded.</summary>
public sealed class ExpandableDetails
{
    public string? message;
    public string? style;
    public string? image;
    public int ratingScale;
    public string? category;
}
