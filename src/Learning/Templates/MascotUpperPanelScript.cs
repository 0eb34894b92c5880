/*
 * Leads the child through the start of a question on a timetable that begins with
 * SetQuestionBubbleData: number, bubble, spoken question, then pokes. SetQuestionAudio has to come
 * after that call, which clears the clip, and before the voice is due at 4.5 seconds, or that
 * reading is silently skipped. Reactions to answers and pokes first end the sound button's pulse,
 * then change the pose after a short delay. Delayed steps go through ScreenTween, which is what
 * OnDeactivate cancels.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;
using Pose = Brindle.SpriteAnimation.MascotAnimationHandler.MascotAnimation;

namespace Brindle.MathsTemplate;

/// <summary>The mascot above every answer panel, who counts the question, asks it, and reacts to the child.</summary>
public sealed class MascotUpperPanelScript : Component, IMascotAnimationAndSoundEffects
{
    /// <summary>Seconds from a question's start until it is asked, while its number is shown.</summary>
    public const float BubbleDelay = 3;

    /// <summary>
    /// The number turns in from 1.5 to 1.8 seconds and out from 2.5 to 2.8, so it is gone before
    /// the bubble opens at 3. Keep that order when changing a delay.
    /// </summary>
    private const float CounterInDelay = 1.5f;
    private const float CounterOutDelay = 2.5f;
    private const float CounterTurnSeconds = 0.3f;
    private const float VoiceDelay = 4.5f;
    private const float PokeableDelay = 6.5f;
    /// <summary>
    /// The share of its size that the sound button loses at most, so it swings between 1 and 0.8.
    /// </summary>
    private const float PulseDepth = 0.2f;

    /// <summary>
    /// A quarter turn about the vertical axis leaves a flat counter seen from its edge, and so
    /// invisible.
    /// </summary>
    private static readonly Vec3 EdgeOn = new(0, 90, 0);

    public StateAnimator mascotAnimator = null!;
    public UiButton mascotButton = null!;
    public UiButton soundButton = null!;
    public Node questionBubble = null!;
    public Node questionCounter = null!;
    public UiLabel counterText = null!;
    public UiLabel questionText = null!;
    public float mascotVolume = 0.5f;
    public float voiceOverVolume = 1;
    public int totalWrongAnswered;

    /// <summary>Set once the run has been quit: nothing is spoken any more.</summary>
    public bool crossPressed;

    /// <summary>How fast the sound button pulses.</summary>
    public float scalar = 5;

    private SoundClip? m_questionClip;
    private QuestionDataJson? m_questiondata;
    private Routine? _pulse;
    /// <summary>
    /// The delayed step that ends the pulse together with the clip. It is null only until the first
    /// reading, as StopOcillate does not clear it.
    /// </summary>
    private int? tweenId;

    private static MathsTemplateSoundManager Sounds => MathsTemplateSoundManager.m_instance;

    public override void OnCreate()
    {
        mascotButton.Clicked.Add(PlayMascotPoke);
        soundButton.Clicked.Add(PlayQuestionSound);
        SetMascotInteractable(false);
    }

    /// <summary>A mascot that has left the screen must not be heard over the outro or the game.</summary>
    public override void OnDeactivate()
    {
        ScreenTween.CancelAll(Node);
        // The counter's turns are bound to its own node, so they need a cancel of their own.
        ScreenTween.CancelAll(questionCounter);
        StopOcillate();
    }

    public void SetQuestionBubbleData(QuestionDataJson question, int index)
    {
        m_questiondata = question;
        // Without this, a late clip would let the voice step read out the previous question.
        m_questionClip = null;
        questionBubble.SetActive(false);
        questionCounter.SetActive(true);
        questionCounter.LocalAngles = EdgeOn;
        // The index counts from zero, so index 0 is shown as 1.
        counterText.Text = (index + 1).AsText();
        soundButton.Node.SetActive(question.IsSoundButton);
        questionText.Text = question.BubbleQuestionText;

        Later(CounterInDelay, () => TurnCounter(Vec3.Zero).Then(() => Sounds.PlayCounterSound(mascotVolume)));
        Later(CounterOutDelay, () => TurnCounter(EdgeOn));
        Later(BubbleDelay, () => questionBubble.SetActive(true));
        Later(VoiceDelay, PlayQuestionSound);
        Later(PokeableDelay, () => SetMascotInteractable(true));
    }

    public void SetQuestionAudio(SoundClip? clip)
    {
        m_questionClip = clip;
        // A question without a recording has nothing to replay, so its button goes. A clip that
        // comes later does not bring the button back; only the next SetQuestionBubbleData does.
        if (clip is null && m_questiondata is { IsSoundButton: true })
        {
            soundButton.Node.SetActive(false);
        }
    }

    public void PlayQuestionSound()
    {
        // The audio source is shared with other sounds, so a tap while it is playing is dropped,
        // not queued.
        if (m_questionClip is null || Sounds.m_audioSource.IsPlaying || crossPressed)
        {
            return;
        }
        // Ends the pulse of an earlier reading first; otherwise two routines would set the
        // button's size at once.
        StopOcillate();
        ShrinkSoundButton(Maths.PingPong(5 * Clock.Time, 1));
        Sounds.PlayQuestionClip(m_questionClip, voiceOverVolume);
        _pulse = StartRoutine(Pulse());
        // The pulse has no end of its own, so it is timed to stop when the clip has run its
        // length.
        tweenId = Later(m_questionClip.Length, StopOcillate).Id;
    }

    public void PlayMascotCorrectAnswer()
    {
        Sounds.PlayCorrectSound(mascotVolume);
        // The effect sounds at once; the cheer follows after a second, and the mascot's own voice
        // only after the pose has been set.
        React(1, Pose.Cheer).Then(() => Sounds.PlayCorrectMascotSound(mascotVolume));
    }

    public void PlayMascotWrongAnswer(int i)
    {
        totalWrongAnswered = i;
        Sounds.PlayWrongSound(mascotVolume);
        React(0.3f, Pose.TryAgain).Then(() => Sounds.PlayWrongMascotSound(mascotVolume));
    }

    public void PlayMascotPoke()
    {
        Sounds.PlayPokeSound(mascotVolume);
        React(0.2f, Pose.Startled);
        LogEvent(EventName.QuestionScreen_mascot_tapped);
    }

    public void PlayMascotImpatient()
    {
        LogEvent(EventName.QuestionScreen_Imp_Animation_Reached);
        Play(Pose.Idle_ToeTapping);
        Sounds.PlayImpatientSound(mascotVolume);
        // The toe tapping starts at once and the question is asked again a second later, unless
        // PlayQuestionSound finds a sound still playing.
        Later(1, PlayQuestionSound);
    }

    public void SetMascotInteractable(bool interactable) => mascotButton.Interactable = interactable;

    /// <summary>Ends the sound button's pulse.</summary>
    public void StopOcillate()
    {
        if (tweenId is null)
        {
            return;
        }
        ScreenTween.Cancel(tweenId);
        StopRoutine(_pulse);
        // The routine stops at whatever size it had reached, so the full size is put back by hand.
        ShrinkSoundButton(0);
    }

    /// <summary>
    /// The method's own name is the name of the logged event, so renaming the method changes what
    /// is logged.
    /// </summary>
    public void QuestionScreen_audio_btn_clk() => LogEvent(nameof(QuestionScreen_audio_btn_clk));

    public void PlayCorrectAnswerHIntVO() => Later(2, () => Sounds.PlayIntroScreenSound(mascotVolume));

    public void SetBlueBirdMascot() => Play(Pose.Idle);

    private ScreenTween Later(float seconds, Action step) => ScreenTween.CallLater(this, seconds, step);

    private ScreenTween TurnCounter(Vec3 angles) => ScreenTween.TurnTo(questionCounter, angles, CounterTurnSeconds);

    /// <summary>
    /// Returns the delayed step, so that callers can chain a sound that starts once the pose is
    /// set.
    /// </summary>
    private ScreenTween React(float afterSeconds, Pose pose)
    {
        StopOcillate();
        return Later(afterSeconds, () => Play(pose));
    }

    private void Play(Pose pose) =>
        MascotAnimationHandler.ChangeAnimationState((int)MascotAnimationHandler.Mascot.Bluebird, pose, mascotAnimator);

    private IEnumerator Pulse()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            // The absolute sine runs from 0 to 1 and back in pi / scalar seconds, about 0.63 at
            // the default of 5.
            ShrinkSoundButton(MathF.Abs(MathF.Sin(Clock.Time * scalar)));
        }
    }

    private void ShrinkSoundButton(float share) => soundButton.Node.LocalScale = Vec3.One * (1 - PulseDepth * share);
}

/// <summary>How the mascot above an answer panel reacts to the child.</summary>
public interface IMascotAnimationAndSoundEffects
{
    void PlayMascotCorrectAnswer();

    /// <param name="i">The wrong attempts so far.</param>
    void PlayMascotWrongAnswer(int i);

    void PlayMascotPoke();

    void PlayMascotImpatient();

    /// <summary>
    /// A request that may go unheard: MascotUpperPanelScript ignores it without a clip, during
    /// another sound or once crossPressed is set.
    /// </summary>
    void PlayQuestionSound();
}
