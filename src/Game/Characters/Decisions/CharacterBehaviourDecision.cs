/*
 * Sets up the decisions that standard figures and simple creatures own, and turns their flags into
 * animation names. When a flag that affects the pose changes, the character's current placement
 * model asks the central decision for a name and passes it to the animator. A standard figure's
 * central decision reads the other flags through the shared parent, while a simple creature's
 * looks only at the band.
 */
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Characters;

/// <summary>The decisions of a standard figure.</summary>
public class CharacterBehaviourDecision : BehaviourDecisionBase
{
    /// <summary>
    /// Each decision is stored under its own class, so a second one of the same class would replace
    /// the first. Calling Decide for a flag that is not added here does nothing.
    /// </summary>
    public CharacterBehaviourDecision()
    {
        Add(new MagicSizeDecisionType());
        Add(new FakirDecisionType());
        Add(new BothHandsDecisionType());
        Add(new LeftHandDecisionType());
        Add(new RightHandDecisionType());
        Add(new WalkingStiltsDecisionType());
        Add(new JugglingBallsDecisionType());
        // Callers ask for CentralBehaviourDecisionTypeBase and get this one because the lookup
        // falls back to derived classes, taking the first.
        Add(new CentralBehaviourDecisionType());
        Add(new InstrumentDecisionType());
        Add(new SnakeFluteDecisionType());
        Add(new ChainedDecisionType());
        Add(new SnappedDecisionType());
        Add(new BowSpearDecisionType());
        Add(new DrinkDecisionType());
        Add(new EatDecisionType());
        Add(new EmoteDecisionType());
        Add(new ToyShakerDecisionType());
        Add(new StonedDecisionType());
    }
}

/// <summary>Turns a character's flags into the names of its animations; on while the character stands at rest.</summary>
public class CentralBehaviourDecisionTypeBase : BoolDecisionType
{
    public virtual string GetAnimationForIdle() => CharacterAnimations.Idle;

    public virtual string GetAnimationForDrag() => CharacterAnimations.Idle;

    /// <summary>
    /// With no band registered the comparison with true fails, which gives Idle.
    /// </summary>
    protected string DancingOrIdle() =>
        RegisterManager.Find<MusicBandLogic>()?.IsDancing(m_Parent) == true
            ? CharacterAnimations.Dancing
            : CharacterAnimations.Idle;
}

/// <summary>Chooses a standard figure's pose: the first of its flags that is on decides.</summary>
public class CentralBehaviourDecisionType : CentralBehaviourDecisionTypeBase
{
    public override string GetAnimationForIdle() =>
        OverridingPose()
        ?? If<FakirDecisionType>(Fakir)
        ?? If<JugglingBallsDecisionType>(Juggling)
        ?? LesserPose()
        ?? DancingOrIdle();

    /// <summary>
    /// With both flags on, a figure gets Juggling while dragged but Fakir at rest.
    /// </summary>
    public override string GetAnimationForDrag() =>
        OverridingPose()
        ?? If<JugglingBallsDecisionType>(Juggling)
        ?? If<FakirDecisionType>(Fakir)
        ?? LesserPose()
        ?? Dragging;

    /// <summary>
    /// The pose arguments are worked out before If tests the flag, so the bow and instrument
    /// lookups have to cope with null.
    /// </summary>
    private string? OverridingPose() =>
        If<StonedDecisionType>(Hold)
        ?? If<BowSpearDecisionType>(m_Parent.Get<BowSpearDecisionType>()?.GetDirection() == true ? BowRight : BowLeft)
        ?? If<InstrumentDecisionType>(InstrumentPose())
        ?? If<SnakeFluteDecisionType>(SnakeFlute);

    private string? LesserPose() =>
        If<WalkingStiltsDecisionType>(Stilts)
        ?? If<ToyShakerDecisionType>(Tambourine)
        ?? If<BothHandsDecisionType>(Hold);

    private string InstrumentPose() =>
        m_Parent.Node.Get<CharacterScelet>()?.m_BodyTrigger.OrNull()?.m_MountedObject.OrNull() is BodyMount instrument
            ? instrument.m_AnimationStateName
            : Idle;

    private string? If<T>(string pose)
        where T : BoolDecisionType => m_Parent.IsOn<T>() ? pose : null;
}

/// <summary>A simple creature either dances to the band or idles.</summary>
public class PrimitiveCentralBehaviourDecisionType : CentralBehaviourDecisionTypeBase
{
    /// <summary>
    /// The drag choice is not overridden, so a simple creature gets Idle while it is dragged.
    /// </summary>
    public override string GetAnimationForIdle() => DancingOrIdle();
}

/// <summary>The decisions of a simple creature.</summary>
public class PrimitiveCharacterBehaviourDecision : BehaviourDecisionBase
{
    public PrimitiveCharacterBehaviourDecision()
    {
        Add(new PrimitiveCentralBehaviourDecisionType());
        Add(new SnappedDecisionType());
        Add(new EatDecisionType());
        Add(new DrinkDecisionType());
        Add(new EmoteDecisionType());
    }
}
