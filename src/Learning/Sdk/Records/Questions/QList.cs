/*
 * Holds one question as plain fields; answer is a list, so a question can carry several numbers,
 * and templateid is text, as is Template40.id.
 */
namespace Brindle.Core.Entities.Questions;

/// <summary>One question of an older batch.</summary>
public sealed class QList
{
    public string? subtopicId;
    public List<string>? options;
    public string? topic;
    public string? inputMethod;
    public int id;
    public List<string>? categoryIdQuestion;
    public string? templateid;
    public List<int>? answer;
    public string? mathRep;
    public List<string>? categoryIdVh;
    public string? qtext;
    public object? varVals;
}
