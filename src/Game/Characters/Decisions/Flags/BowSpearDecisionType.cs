namespace Marrowvale.Game.Characters;

/// <summary>The character has a bow in one hand and a spear in the other, and takes aim.</summary>
public class BowSpearDecisionType : BoolDecisionType
{
    public bool m_Direction;

    public bool GetDirection() => m_Direction;

    public virtual void SetOn(bool e, bool direction)
    {
        m_Direction = direction;
        SetOn(e);
    }
}
