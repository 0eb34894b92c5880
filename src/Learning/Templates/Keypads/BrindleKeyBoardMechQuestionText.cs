namespace Brindle.MathsTemplate;

/// <summary>One cell of a keypad's question: a number, a sign or some things, with a line beneath.</summary>
public sealed class BrindleKeyBoardMechQuestionText : Component
{
    public UiLabel QuestionHeadreText = null!;
    public UiLabel QuestionFootText = null!;

    public void SetQestiionText(string upper) => QuestionHeadreText.Text = upper;

    public void SetQestiionText(string upper, string lower)
    {
        SetQestiionText(upper);
        QuestionFootText.Text = lower;
    }
}
