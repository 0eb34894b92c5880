namespace Brindle.Core.Entities.Product;

/// <summary>A grade to choose from, with the age that goes with it.</summary>
public sealed class GradeObject
{
    public int Id;
    public int Grade;
    public string? Language;
    public string? LocalisedText;
    public string? AgeText;
    public bool Default;
}
