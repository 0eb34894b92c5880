using Brindle.MathsTemplate;

namespace Marrowvale.Content.Learning.Answers;

/// <summary>Which panel answers the questions of each identifier.</summary>
internal static class AnswerPanels
{
    private static readonly Dictionary<string, Func<Node>> ByIdentifier = new() { };

    /// <summary>The window is always wide, so one layout serves both orientations.</summary>
    public static void Install()
    {
        foreach (var (identifier, build) in ByIdentifier)
        {
            Catalog.AddTemplate(TemplatePaths.Landscape + identifier, build);
            Catalog.AddTemplate(TemplatePaths.Portrait + identifier, build);
        }
    }
}
