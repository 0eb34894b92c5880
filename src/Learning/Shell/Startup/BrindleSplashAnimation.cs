namespace Marrowvale.Learning.Shell;

/// <summary>The splash that ships with the game; it tells when it has played.</summary>
public sealed class BrindleSplashAnimation : Component
{
    // Measured against the normalised time, so only a clip of 2.5 s plays exactly once.
    private const float PlaysPerSecondOfLength = 0.4f;

    public StateAnimator animator = null!;
    public string animationClipName = "SplashAnimation_Stars";

    public void CheckForAnimationCOmpleted(Action completed) =>
        StartRoutine(Await(state => state.NormalizedTime >= PlaysPerSecondOfLength * state.Length, completed));

    /// <summary>Reports as soon as the clip is the current state.</summary>
    public void CheckForAnimationCOmpleted(Action<bool> reached) =>
        StartRoutine(Await(state => state.Name == animationClipName, () => reached(true)));

    private IEnumerator Await(Predicate<CurrentState> condition, Action then)
    {
        yield return Wait.Until(() => condition(animator.Current()));
        then();
    }
}
