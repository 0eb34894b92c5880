/*
 * Describes one interest as plain fields; IsActive is a number but DefaultInterest is a bool, so
 * they are tested differently.
 */
namespace Brindle.Core.Entities.Product;

/// <summary>An interest that a child can pick.</summary>
public sealed class PlayerInterestData
{
    public int Id;
    public string? Name;
    public string? PictureUrl;
    public string? NameJson;
    public int IsActive;
    public string? DisplayName;
    public string? Language;
    public int InterestID;
    public bool DefaultInterest;
}
