namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The decisions of a simple animal that can carry a rider.</summary>
public class AnimalRidinBehaviourDecisionType : PrimitiveCharacterBehaviourDecision
{
    public AnimalRidinBehaviourDecisionType()
    {
        Remove<PrimitiveCentralBehaviourDecisionType>();
        Add(new AnimalCentralDecisionType());
        Add(new CharacterOnSedleType());
    }
}

/// <summary>An animal trots on the spot under its rider, unless there is music to dance to.</summary>
public class AnimalCentralDecisionType : PrimitiveCentralBehaviourDecisionType
{
    public const string Ride = "Ride";

    public override string GetAnimationForIdle()
    {
        var usual = base.GetAnimationForIdle();
        return usual != CharacterAnimations.Dancing && m_Parent.IsOn<CharacterOnSedleType>() ? Ride : usual;
    }
}
