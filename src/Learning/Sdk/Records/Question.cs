namespace Brindle.Core.Entities.Questions;

/// <summary>A question ready for the older renderer.</summary>
public sealed class Question : ADbObject
{
    public string? operation;
    public int sublevel;
    public string? subtopicId;
    public string? text;
    public string? mathRep;
    public List<int>? answer;
    public List<string>? options;
    public string? tag;
    public List<SubquestionItem>? sqList;
    public List<QuestionVar>? vars;
    public string? VHName;
    public Dictionary<string, string>? varVals;
    public string? inputMethod;
    public string? audio;
    public List<string>? categoryIdQuestion;
    public List<string>? categoryIdVh;
    public string? qText;
}
