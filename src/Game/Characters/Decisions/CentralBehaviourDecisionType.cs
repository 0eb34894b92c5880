/*
 * Picks the animation name for a figure at rest or being dragged. It tests the flags in a fixed
 * order through If, which gives null for a flag that is off, so the first pose found wins. Both
 * choices share the strongest and the weakest group, but swap fakir and juggling between them.
 */
using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Characters;

/// <summary>Chooses a standard figure's pose: the first of its flags that is on decides.</summary>
public class CentralBehaviourDecisionType : CentralBehaviourDecisionTypeBase
{
    public override string GetAnimationForIdle() =>
        OverridingPose()
        ?? If<FakirDecisionType>(Fakir)
        ?? If<JugglingBallsDecisionType>(Juggling)
        ?? LesserPose()
        ?? DancingOrIdle();

    public override string GetAnimationForDrag() =>
        OverridingPose()
        ?? If<JugglingBallsDecisionType>(Juggling)
        ?? If<FakirDecisionType>(Fakir)
        ?? LesserPose()
        ?? Dragging;

    private string? OverridingPose() =>
        If<StonedDecisionType>(Hold)
        ?? If<BowSpearDecisionType>(m_Parent.Get<BowSpearDecisionType>()?.GetDirection() == true ? BowRight : BowLeft)
        ?? If<InstrumentDecisionType>(InstrumentPose())
        ?? If<SnakeFluteDecisionType>(SnakeFlute);

    private string? LesserPose() =>
        If<WalkingStiltsDecisionType>(Stilts)
        ?? If<ToyShakerDecisionType>(Tambourine)
        ?? If<BothHandsDecisionType>(Hold);

    /// <summary>
    /// Idle is not null, so an instrument flag without a BodyMount on the body ends the search here
    /// and weaker flags are not asked.
    /// </summary>
    private string InstrumentPose() =>
        m_Parent.Node.Get<CharacterScelet>()?.m_BodyTrigger.OrNull()?.m_MountedObject.OrNull() is BodyMount instrument
            ? instrument.m_AnimationStateName
            : Idle;

    private string? If<T>(string pose)
        where T : BoolDecisionType => m_Parent.IsOn<T>() ? pose : null;
}
