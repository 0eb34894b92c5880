namespace Brindle.MathsTemplate;

/// <summary>The keypad for decimals: it types from the left, and puts in a decimal comma by itself.</summary>
public sealed class BrindleKeyBoardMech_Type_3 : BrindleKeyBoardMech
{
    private const char Comma = ',';

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        ValueHolderText.Text = "";
        base.SetupQuestion(JsonData);
    }

    protected override string WithKey(string typed, string key)
    {
        // A child who types the comma, too, means the one that is already there.
        if (key == $"{Comma}" && typed.EndsWith(Comma))
        {
            return typed;
        }
        typed += key;
        return Answer.ElementAtOrDefault(typed.Length) == Comma ? typed + Comma : typed;
    }

    protected override string ExpectedPart(int length) => Answer[..length];
}
