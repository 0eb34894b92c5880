/// <summary>One item that the child drags or matches to an option.</summary>
public sealed class MatchingData
{
    public string Text1 = "";
    public string Text2 = "";
    public string ColorCode = "";
    public bool IsTrue;
    public int index;
}
