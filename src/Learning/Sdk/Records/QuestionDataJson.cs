/*
 * Models a batch of questions as two plain types: QuestiondataObject holds the batch's topic,
 * subtopic and grade, and its Question list holds one QuestionDataJson per question. Lists and
 * strings in both start empty, not null, so a new object can be read before it is filled.
 */
namespace Brindle.Core.MathTemplate;

/// <summary>One question: which answer template shows it, what it says and which options are right.</summary>
public sealed class QuestionDataJson
{
    public string QuestionID = "";
    public int QuestionSequence;
    public string DifficultyLevel = "";
    public string TemplateType = "";
    public string TemplateSubType = "";
    public string SdkTemplateIndentifier = "";
    public string SdkSubTemplateIndentifier = "";
    public bool IsTutorial;
    public string TutorialURL = "";
    public string BubbleQuestionText = "";
    public bool IsSoundButton;
    public string QuestionSound = "";
    public string Mascot = "";
    public bool IsButtonImageVisible;
    /// <summary>
    /// The field has the same name as its element type; C# tells them apart by context, so both can
    /// stay in use.
    /// </summary>
    public List<QuestionData> QuestionData = [];
    public List<OptionJsonData> OptionData = [];
    public List<MatchingData> MatchingData = [];
    public string CorrectAnswer = "";
}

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
