namespace Brindle.Core;

/// <summary>One topic in the maths hub, and how much of it is done.</summary>
public struct Operation
{
    public string? LocalisedName;
    public string? EnglishName;
    public int LevelsCovered;
    public int LevelsTotal;
}
