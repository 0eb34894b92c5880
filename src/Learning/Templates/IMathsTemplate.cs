namespace Brindle.MathsTemplate;

/// <summary>A panel that shows one question, takes the child's answers, judges them and reports through events.</summary>
public interface IMathsTemplate
{
    /// <summary>Shows the question and starts taking answers, three seconds after <see cref="ResetTemplate"/>.</summary>
    void SetupQuestion(QuestionDataJson JsonData);

    void RightAnswer(int index);

    void WrongAnswer(int index);

    /// <summary>Clears everything of the previous question.</summary>
    void ResetTemplate();

    /// <summary>The closing animation.</summary>
    void Reward();

    /// <summary>Raised once, when the question is over, answered or not.</summary>
    Signal onTemplateComplete { get; }

    Signal onHintShow { get; }

    /// <summary>Raised for each right option that the child finds.</summary>
    Signal onCorrectAnswer { get; }

    /// <summary>Carries the number of wrong attempts on this question so far.</summary>
    Signal<int> onWrongAnswer { get; }

    /// <summary>Raised during set-up with the number of right options. All must be found for a right verdict.</summary>
    Signal<int> totalCorrectOptions { get; }
}
