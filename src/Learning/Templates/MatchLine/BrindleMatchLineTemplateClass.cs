/*
 * Carries one match-line question as plain data: its topic, its wording and two separate columns
 * paired by equal indexValue.
 */
namespace Brindle.MathsTemplate;

/// <summary>The shape of a whole match-line question.</summary>
public sealed class BrindleMatchLineTemplateClass
{
    public string topicName = "";
    public string subTopicName = "";
    public string textMeshQuestion = "";
    public List<BrindleMatchLineDataClass> matchLineQuestions = [];
    public List<BrindleMatchLineDataClass> matchLineOption = [];
}
