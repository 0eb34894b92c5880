namespace Brindle.MathsTemplate;

/// <summary>Lets a panel refuse a question that it cannot show, before it has changed anything.</summary>
internal static class QuestionChecks
{
    extension(QuestionDataJson question)
    {
        /// <exception cref="FormatException">The sub-identifier names no layout.</exception>
        public TemplateType ReadLayout()
        {
            var name = question.SdkSubTemplateIndentifier;
            question.Require(Enum.GetNames<TemplateType>().Contains(name), "a known layout");
            return Enum.Parse<TemplateType>(name);
        }

        /// <exception cref="FormatException">The condition does not hold.</exception>
        public void Require(bool condition, string what)
        {
            if (!condition)
            {
                throw new FormatException($"A {question.SdkTemplateIndentifier} question needs {what}.");
            }
        }
    }
}

/// <summary>The layouts of an answer panel, as a question's sub-identifier names them.</summary>
public enum TemplateType
{
    Type1,
    Type2,
    Type3,
    Type4,
    Type5,
}

/// <summary>Where the answer panel of a question's identifier is found in the catalog.</summary>
public static class TemplatePaths
{
    public const string Portrait = "TemplateTemplates/Portrait/";
    public const string Landscape = "TemplateTemplates/Landscape/";

    public static string Of(string identifier, bool portrait) => (portrait ? Portrait : Landscape) + identifier;
}
