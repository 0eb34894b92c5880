namespace Brindle.MathsTemplate;

/// <summary>Where the answer panel of a question's identifier is found in the catalog.</summary>
public static class TemplatePaths
{
    public const string Portrait = "TemplateTemplates/Portrait/";
    public const string Landscape = "TemplateTemplates/Landscape/";

    public static string Of(string identifier, bool portrait) => (portrait ? Portrait : Landscape) + identifier;
}
