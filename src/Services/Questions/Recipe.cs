/*
 * Turns a draft into the object sent as a question. Write draws a new draft at each call, so a
 * caller that has already picked one, as QuestionRoutes does, must pass it in rather than have
 * another drawn.
 */
namespace Marrowvale.Services.Questions;

/// <summary>One way to ask about a subtopic: a panel, and how to fill it afresh.</summary>
internal sealed record Recipe(Panel Panel, Func<Author, Draft> Write)
{
    public object Ask(Author author, int sequence, string root) => Ask(author, Write(author), sequence, root);

    public object Ask(Author author, Draft draft, int sequence, string root)
    {
        // An empty root means there is no server to fetch speech from, so the sound button is off
        // too.
        var sound = root.Length > 0 ? Speech.Address(root, draft.Prompt, author.Language) : "";
        // The id must begin with the template, which QuestionRoutes matches to avoid showing a
        // panel twice running. The upper bound leaves room for the 1 that Between adds.
        return new
        {
            QuestionID = Invariant($"{Panel.Template}-{author.Dice.Between(0, int.MaxValue - 1):x8}"),
            QuestionSequence = sequence,
            DifficultyLevel = "standard",
            TemplateType = Panel.Template,
            TemplateSubType = draft.Prompt,
            SdkTemplateIndentifier = Panel.Template,
            SdkSubTemplateIndentifier = Panel.Layout,
            IsTutorial = false,
            TutorialURL = "",
            BubbleQuestionText = author.Language.Format(draft.Prompt, draft.Subject),
            IsSoundButton = sound.Length > 0,
            QuestionSound = sound,
            Mascot = "Bluebird",
            IsButtonImageVisible = true,
            QuestionData = draft.Shown,
            OptionData = draft.Options,
            MatchingData = draft.Matching,
            CorrectAnswer = draft.Answer,
        };
    }
}
