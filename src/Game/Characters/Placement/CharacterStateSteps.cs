/*
 * Gives placement models shared steps that act through Run on the character's components, so that
 * states and drags need not repeat them. The animation steps go through Play, which lets the
 * central decision name the animation, and the mood of a surrounding hub ends up as the
 * character's default emotion.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The steps that the states of characters have in common.</summary>
public static class CharacterStateSteps
{
    public static void PlayIdleAnimation(this PlacementModelBase model) =>
        model.Play(central => central.GetAnimationForIdle());

    public static void PlayDragAnimation(this PlacementModelBase model) =>
        model.Play(central => central.GetAnimationForDrag());

    public static void SetDefaultEmotion(this PlacementModelBase model, ExpressionType type) =>
        model.Run<CharacterEmotions>(emotions => emotions.SetDefaultEmotion(type));

    /// <summary>Takes the mood of the place; of nested places the outermost wins.</summary>
    public static void TakeEmotionFromHubs(this PlacementModelBase model) =>
        model.m_Parent.RunParent<EmotionHub>(hub => model.SetDefaultEmotion(hub.m_Emotion));

    /// <summary>
    /// Registers nothing when no registrator is found.
    /// </summary>
    public static void RegisterInGame(this PlacementModelBase model) =>
        model.Run<CharacterBase>(character => RegisterManager.Find<InGameCharactersRegistrator>()?.Register(character));

    public static void UnregisterFromGame(this PlacementModelBase model) =>
        model.Run<CharacterBase>(character =>
            RegisterManager.Find<InGameCharactersRegistrator>()?.Unregister(character)
        );

    /// <summary>
    /// Leaves the current animation alone when the parent has no central decision; otherwise the
    /// name chosen from it goes to the animator.
    /// </summary>
    private static void Play(this PlacementModelBase model, Func<CentralBehaviourDecisionTypeBase, string> choose)
    {
        if (model.m_Parent.Decision<CentralBehaviourDecisionTypeBase>() is { } central)
        {
            var animation = choose(central);
            model.Run<CharacterAnimator>(animator => animator.SetMainAnimation(animation));
        }
    }
}
