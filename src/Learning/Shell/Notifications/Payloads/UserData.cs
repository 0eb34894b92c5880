/*
 * Holds the part of a push payload whose customData BrindleWebEngageController searches for a
 * screen; both lists start out empty.
 */
namespace Marrowvale.Learning.Shell;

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
