namespace Brindle.MathsTemplate;

/// <summary>How the mascot above an answer panel reacts to the child.</summary>
public interface IMascotAnimationAndSoundEffects
{
    void PlayMascotCorrectAnswer();

    /// <param name="i">The wrong attempts so far.</param>
    void PlayMascotWrongAnswer(int i);

    void PlayMascotPoke();

    void PlayMascotImpatient();

    void PlayQuestionSound();
}
