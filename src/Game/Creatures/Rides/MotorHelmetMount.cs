namespace Marrowvale.Game.Creatures;

/// <summary>A hat that is worn for one frame, and then takes off with its wearer hanging below.</summary>
public class MotorHelmetMount : HatMount
{
    protected CharacterTrigger? m_Trigger;

    public override void PlayEffects(CharacterTrigger trigger)
    {
        base.PlayEffects(trigger);
        m_Trigger = trigger;
    }

    // A save may catch the helmet in the one frame in which it is only a hat.
    public override void PostLoad()
    {
        base.PostLoad();
        m_Trigger = GetTrigger();
    }

    public override void OnFrame()
    {
        var trigger = m_Trigger;
        m_Trigger = null;
        if (trigger != null && trigger.GetMounted() == this)
        {
            TakeOffWith(trigger);
        }
    }

    private void TakeOffWith(CharacterTrigger trigger)
    {
        // A snowman or a statue only wears it.
        if (trigger.GetParentObject() is not { } wearer || !wearer.TryGet<CharacterSnapper>(out var rider))
        {
            return;
        }
        trigger.UnMountForcedAll();
        wearer.ForceInto(PlacementStates.PostDrag);
        wearer.LeaveSeat();
        RunChildsObjectScope<ScateboardSnapperHolder>(seat => seat.FastSnap(rider));
        this.ForceInto(PlacementStates.PostDrag);
    }
}
