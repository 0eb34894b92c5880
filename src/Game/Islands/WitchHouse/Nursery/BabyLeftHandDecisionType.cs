namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A seat needs the baby's hand, so it drops whatever it holds.</summary>
public class BabyLeftHandDecisionType : LeftHandDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        if (e)
        {
            m_Parent.RunChildsObjectScope<CharacterTriggerHand>(hand => hand.UnMountForcedAll());
        }
    }
}
