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
        var author = new Author(new Dice(seed), Language.Of(language));
        return JsonSerializer.Serialize(recipes[seed % recipes.Length].Ask(author, sequence: 1, root: ""));
    }

    internal static Recipe[] RecipesFor(Panel panel) =>
        Panels.Contains(panel)
            ? [.. Curriculum.All.SelectMany(subtopic => subtopic.Recipes).Where(recipe => recipe.Panel == panel)]
            : throw new ArgumentException(
                $"{panel} is never served. These are: {string.Join(", ", Panels)}",
                nameof(panel)
            );
}
