/// <summary>One answer option, or one slot to fill.</summary>
public sealed class OptionJsonData
{
    public string Text1 = "";
    public string Text2 = "";
    public string ColorCode = "";
    public bool IsTrue;
    public int index;
}
