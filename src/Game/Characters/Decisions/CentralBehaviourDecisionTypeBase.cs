using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Characters;

/// <summary>Turns a character's flags into the names of its animations; on while the character stands at rest.</summary>
public class CentralBehaviourDecisionTypeBase : BoolDecisionType
{
    public virtual string GetAnimationForIdle() => CharacterAnimations.Idle;

    public virtual string GetAnimationForDrag() => CharacterAnimations.Idle;

    protected string DancingOrIdle() =>
        RegisterManager.Find<MusicBandLogic>()?.IsDancing(m_Parent) == true
            ? CharacterAnimations.Dancing
            : CharacterAnimations.Idle;
}
