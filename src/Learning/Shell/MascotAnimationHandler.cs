/*
 * Plays mascot clips by building state names such as Duck_Walk from a mascot and a state, and runs
 * a callback when the clip should be over. The fields are static, so callers share one animator,
 * one mascot name and one completion callback. The overloads that take an animator store it first,
 * then go through the form with a string and a callback to reach Play. Calls without an animator
 * act on the one stored last.
 */
namespace Brindle.SpriteAnimation;

/// <summary>Plays the mascots' states. The last call that names an animator decides whom the others move.</summary>
public sealed class MascotAnimationHandler
{
    // One second for the one clip that plays, whatever its length, and a little more.
    private const float CompletionSeconds = 1.15f;

    public static StateAnimator? m_mascotAnimator;
    public static string currentState = "";
    public static string mascotName = nameof(Mascot.Bluebird);
    public static int mascotIndex;
    public static Action? animationCompleteEvent;

    public enum Mascot
    {
        Bluebird,
        Duck,
        Owl,
    }

    public enum MascotAnimation
    {
        Idle,
        Idle_ToeTapping,
        Idle_Looking_Left_Right,
        Celebration,
        Cheer,
        Explaining,
        Intro1,
        Intro2,
        Intro3,
        Intro4,
        Lever_Pull,
        Lever_Push,
        Learning_Time_Tracing_Game,
        Pointing_Left,
        Pointing_Right,
        Pointing_Up,
        Robot_Dance,
        Startled,
        Thinking,
        TryAgain,
        Walk,
    }

    /// <summary>
    /// The cast checks no range: 1 gives Duck, while 7 gives a value whose text is "7", so the
    /// state would be named 7_Walk.
    /// </summary>
    public static Mascot GetMascotEnum(int index) => (Mascot)index;

    public static void ChangeAnimationState(
        int index,
        MascotAnimation state,
        StateAnimator? animator,
        Action? onComplete = null
    )
    {
        (m_mascotAnimator, mascotIndex, mascotName) = (animator, index, GetMascotEnum(index).ToString());
        ChangeAnimationState($"{mascotName}_{state}", onComplete);
    }

    /// <summary>Goes through the idle state first, and leaves <see cref="mascotIndex"/> as it is.</summary>
    public static void ChangeAnimationState(int index, string state, StateAnimator? animator, Action? onComplete = null)
    {
        m_mascotAnimator = animator;
        // This plays the idle state with a null callback, which clears animationCompleteEvent
        // before the wanted state sets its own.
        SetMascotName(GetMascotEnum(index).ToString());
        ChangeAnimationState($"{mascotName}_{state}", onComplete);
    }

    public static void ChangeAnimationState(string state, Action? onComplete)
    {
        // Without an animator the request is dropped whole: currentState and
        // animationCompleteEvent keep their values and onComplete is not scheduled.
        if (m_mascotAnimator == null)
        {
            return;
        }

        Play(state);
        animationCompleteEvent = onComplete;
        if (onComplete is not null)
        {
            ScreenTween.CallLater(null, CompletionSeconds, onComplete);
        }
    }

    public static void SetMascotName(string name)
    {
        mascotName = name;
        ChangeAnimationState(name + "_Idle", null);
    }

    public static void ResetAnimator()
    {
        SetMascotName(mascotName);
        EngineLog.Info("ResetAnimator " + mascotName);
    }

    /// <summary>
    /// Needs the full state name, mascot included. It leaves animationCompleteEvent alone, so a
    /// click's Startled state does not clear a callback.
    /// </summary>
    public void ChangeAnimationState(string state) => Play(state);

    public void ClickedOnMascot() => ChangeAnimationState(mascotName + "_Startled");

    public void OnComplete()
    {
        EngineLog.Error("OnComplete " + mascotName);
        animationCompleteEvent?.Invoke();
    }

    private static void Play(string state)
    {
        m_mascotAnimator.OrNull()?.Play(state, fade: StateGraph.DefaultFade);
        currentState = state;
    }
}
