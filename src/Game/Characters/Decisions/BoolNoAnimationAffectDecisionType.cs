namespace Marrowvale.Game.Characters;

/// <summary>A flag that leaves the character's pose alone.</summary>
public class BoolNoAnimationAffectDecisionType : BoolDecisionType
{
    public override void SetOn(bool e) => m_On = e;
}
