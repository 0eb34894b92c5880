/// <summary>One row or side of what a question shows.</summary>
public sealed class QuestionData
{
    public string Text1 = "";
    public string Text2 = "";
}

/// <summary>One item that the child drags or matches to an option.</summary>
public sealed class MatchingData
{
    public string Text1 = "";
    public string Text2 = "";
    public string ColorCode = "";
    public bool IsTrue;
    public int index;
}

/// <summary>One answer option, or one slot to fill.</summary>
public sealed class OptionJsonData
{
    public string Text1 = "";
    public string Text2 = "";
    public string ColorCode = "";
    public bool IsTrue;
    public int index;
}
