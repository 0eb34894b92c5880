namespace Marrowvale.Services.Questions;

/// <summary>A tile of the hub's grid.</summary>
internal enum Topic
{
    NumberSense,
    Addition,
    Subtraction,
    Multiplication,
    Division,
    Fractions,
    Geometry,
    MixedOperations,
}

/// <summary>One step of a grade, with the ways it can be asked.</summary>
/// <param name="Id">Also the key of its name in questions.txt.</param>
internal sealed record Subtopic(string Id, Topic Topic, params Recipe[] Recipes)
{
    public int Grade { get; init; }

    /// <summary>Its place in the grade, from 0.</summary>
    public int Sequence { get; init; }

    public string NameIn(Language language) => language[Id];
}

/// <summary>Gives topics their names.</summary>
internal static class TopicNames
{
    public static string NameIn(this Topic topic, Language language) => language[$"Topic_{topic}"];
}
