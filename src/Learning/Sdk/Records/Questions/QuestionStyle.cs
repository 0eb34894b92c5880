namespace Brindle.Core.Entities.Questions;

/// <summary>The ways in which an older question is laid out.</summary>
public static class QuestionStyle
{
    public enum QuestionStyleType
    {
        Standalone = 0,
        Integrated = 1,
        Picture = 2,
        Birdseye = 3,
        Gridbuttons = 4,
        Colorgrid = 5,
    }
}
