/// <summary>One row or side of what a question shows.</summary>
public sealed class QuestionData
{
    public string Text1 = "";
    public string Text2 = "";
}
