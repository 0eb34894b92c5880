namespace Brindle.MathsTemplate;

/// <summary>The layouts of an answer panel, as a question's sub-identifier names them.</summary>
public enum TemplateType
{
    Type1,
    Type2,
    Type3,
    Type4,
    Type5,
}
