namespace Brindle.MathsTemplate;

/// <summary>An answer panel that can ask for the voice that introduces the solution.</summary>
public interface ICorrectAnswer
{
    Signal correctAnswerHintVO { get; }
}
