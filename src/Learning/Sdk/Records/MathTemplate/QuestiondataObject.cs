/*
 * Carries a batch's questions with the topic, subtopic, grade and language set for the whole
 * batch; the list and strings start empty, not null.
 */
namespace Brindle.Core.MathTemplate;

/// <summary>A batch of questions for the answer templates.</summary>
public sealed class QuestiondataObject
{
    public List<QuestionDataJson> Question = [];
    public string Topic = "";
    public string TopicID = "";
    public string SubTopicID = "";
    public string SubTopicName = "";
    public int SubTopicSequence;
    public string FoundationalSubtopic = "";
    public int TaskCount;
    public string Language = "";
    public int Grade;
    public string Subject = "";
}
