namespace Marrowvale.Game.Characters;

/// <summary>The character's right hand is busy.</summary>
public class RightHandDecisionType : HandDecisionType
{
    protected override CharacterTrigger? HandOf(CharacterScelet skeleton) => skeleton.m_RightTrigger;
}
