using System.Text.Json;

namespace Marrowvale.Services.Questions;

/// <summary>Real questions for a chosen answer panel, without a server: for tests and the workbench.</summary>
public static class QuestionSamples
{
    /// <summary>Every template and layout that is ever served.</summary>
    public static IReadOnlyList<Panel> Panels { get; } =
    [
        .. Curriculum
            .All.SelectMany(subtopic => subtopic.Recipes)
            .Select(recipe => recipe.Panel)
            .Distinct()
            .OrderBy(panel => panel.ToString(), StringComparer.Ordinal),
    ];

    /// <summary>How many seeds, counting from 0, it takes to see every kind of question that this panel gets.</summary>
    public static int Kinds(Panel panel) => RecipesFor(panel).Length;

    /// <summary>One question as JSON. Seed 0 is the youngest grade's; later seeds climb through the grades and wrap.</summary>
    public static string Json(Panel panel, int seed = 0, string language = "en")
    {
        var recipes = RecipesFor(panel);
        return Json(recipes[seed % recipes.Length], seed, language);
    }

    /// <summary>Every subtopic, from the youngest grade's first on, with the number of ways in which it is asked.</summary>
    public static IReadOnlyList<(string Subtopic, int Grade, int Ways)> Lessons { get; } =
    [.. Curriculum.All.Select(subtopic => (subtopic.Id, subtopic.Grade, subtopic.Recipes.Length))];

    /// <summary>One question of a subtopic as JSON.</summary>
    public static string OfSubtopic(string subtopic, int way, int seed = 0, string language = "en") =>
        Json(Curriculum.Find(subtopic)!.Recipes[way], seed, language);

    private static string Json(Recipe recipe, int seed, string language) =>
        JsonSerializer.Serialize(recipe.Ask(new Author(new Dice(seed), Language.Of(language)), sequence: 1, root: ""));

    internal static Recipe[] RecipesFor(Panel panel) =>
        Panels.Contains(panel)
            ? [.. Curriculum.All.SelectMany(subtopic => subtopic.Recipes).Where(recipe => recipe.Panel == panel)]
            : throw new ArgumentException(
                $"{panel} is never served. These are: {string.Join(", ", Panels)}",
                nameof(panel)
            );
}
