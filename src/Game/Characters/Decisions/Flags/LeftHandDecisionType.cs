namespace Marrowvale.Game.Characters;

/// <summary>The character's left hand is busy.</summary>
public class LeftHandDecisionType : HandDecisionType
{
    protected override CharacterTrigger? HandOf(CharacterScelet skeleton) => skeleton.m_LeftTrigger;
}
