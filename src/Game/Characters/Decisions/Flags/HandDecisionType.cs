namespace Marrowvale.Game.Characters;

/// <summary>A seat needs one of the character's hands, which lets go of what it held.</summary>
public abstract class HandDecisionType : BoolDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        if (e)
        {
            m_Parent.Run<CharacterScelet>(skeleton =>
            {
                skeleton.m_BodyTrigger.OrNull()?.UnMountForcedAll();
                HandOf(skeleton).OrNull()?.UnMountForcedAll();
            });
        }
    }

    protected abstract CharacterTrigger? HandOf(CharacterScelet skeleton);
}
