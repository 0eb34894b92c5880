namespace Brindle.Core.Entities.Questions;

/// <summary>A name in the player's language and in English.</summary>
public sealed class SubtopicName
{
    public string? localisedName;
    public string? englishName;
}
