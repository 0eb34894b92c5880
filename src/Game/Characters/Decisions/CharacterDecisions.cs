namespace Marrowvale.Game.Characters;

/// <summary>Reaches a character's decisions from any component on its root; a missing decision counts as off.</summary>
public static class CharacterDecisions
{
    public static T? Decision<T>(this Component part)
        where T : DecisionTypeBase => part.Node.Get<BehaviourDecisionBase>()?.Get<T>();

    public static bool IsDecided<T>(this Component part)
        where T : BoolDecisionType => part.Decision<T>()?.IsOn() == true;

    public static void Decide<T>(this Component part, bool on)
        where T : BoolDecisionType => part.Decision<T>()?.SetOn(on);

    /// <summary>Whether the character is in the middle of an act, or has its arms full.</summary>
    public static bool IsPerforming(this Component part) =>
        part.IsDecided<WalkingStiltsDecisionType>()
        || part.IsDecided<JugglingBallsDecisionType>()
        || part.IsDecided<BothHandsDecisionType>()
        || part.IsDecided<FakirDecisionType>()
        || part.IsDecided<InstrumentDecisionType>();
}
