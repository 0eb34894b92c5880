namespace Marrowvale.Services.Questions;

/// <summary>A question's content before it is put into a batch; docs/questions.md tells what each panel reads.</summary>
/// <param name="Prompt">The key of the mascot's words in questions.txt.</param>
/// <param name="Subject">What stands for {0} in those words.</param>
internal sealed record Draft(string Prompt, string Subject = "")
{
    /// <summary>What there is to work out, whichever panel and pictures show it. No batch asks it twice.</summary>
    public string Task
    {
        get => field ?? $"{Prompt} {Subject}";
        init;
    }

    public Line[] Shown { get; init; } = [];
    public Item[] Options { get; init; } = [];
    public Item[] Matching { get; init; } = [];
    public string Answer { get; init; } = "";
}

/// <summary>An entry of the question's own display.</summary>
internal sealed record Line(string Text1, string Text2 = "");

/// <summary>A button, slot, tile, key or crayon. The members are named as they travel.</summary>
internal sealed record Item(string Text1, string Text2 = "", bool IsTrue = false, int index = 0, string ColorCode = "");
