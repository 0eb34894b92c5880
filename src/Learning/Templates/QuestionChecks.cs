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
