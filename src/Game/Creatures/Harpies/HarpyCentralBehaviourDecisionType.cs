namespace Marrowvale.Game.Creatures;

/// <summary>Chooses what the harpy's bird half does, while her upper half poses like anybody's.</summary>
public class HarpyCentralBehaviourDecisionType : CentralBehaviourDecisionType
{
    public string GetBodyAnimationForIdle() => StoneOrFlight() ?? DancingOrIdle();

    public string GetBodyAnimationForDrag() => StoneOrFlight() ?? CharacterAnimations.Idle;

    private string? StoneOrFlight() =>
        m_Parent.IsOn<StonedDecisionType>() ? CharacterAnimations.IdleStatic
        : m_Parent.IsOn<SnapedFlyDecisionType>() ? CharacterAnimations.Fly
        : null;
}
