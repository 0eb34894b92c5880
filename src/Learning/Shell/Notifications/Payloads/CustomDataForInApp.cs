/*
 * Fills one entry of the actions list when BrindleWebEngageController reads the JSON of a tapped
 * in-app message.
 */
namespace Marrowvale.Learning.Shell;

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
