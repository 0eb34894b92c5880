namespace Marrowvale.Game.Islands.Castle;

/// <summary>An instrument whose bow or beater is seen only while somebody plays it.</summary>
public class InstrumentWithStickAM : InstrumentAM
{
    public Node m_Stick = null!;

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        m_Stick.SetActive(IsAllDeparted());
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        m_Stick.SetActive(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Stick.SetActive(false);
    }
}
