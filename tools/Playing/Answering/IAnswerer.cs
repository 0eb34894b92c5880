using Brindle.Core.MathTemplate;

namespace Marrowvale.Playing;

/// <summary>Knows how a child's fingers answer the questions of some templates. It is found by this interface.</summary>
internal interface IAnswerer
{
    /// <summary>The identifiers that it can answer.</summary>
    string[] Templates { get; }

    bool GivesHint(QuestionDataJson question) => true;

    /// <summary>Runs until everything has popped in and takes touches.</summary>
    void AwaitReady(AskedQuestion asked);

    /// <summary>Gives the whole right answer. It need not wait for the end.</summary>
    void AnswerRight(AskedQuestion asked);

    /// <summary>Makes one wrong move, and waits until the panel would take the next.</summary>
    /// <returns>False, having done nothing, once the panel is on its way to the end.</returns>
    bool TryMistake(AskedQuestion asked);

    /// <summary>Makes the next move towards the right answer, or towards a mistake, whether or not the panel takes it.</summary>
    void Hurry(HastyChild child, bool right);
}
