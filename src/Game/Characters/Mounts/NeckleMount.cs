namespace Marrowvale.Game.Characters;

/// <summary>A necklace ("neckle"); the part that goes behind the neck shows only while nobody wears it.</summary>
public class NeckleMount : Mount
{
    public Node m_NeckleBack = null!;

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        m_NeckleBack.SetActive(false);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        m_NeckleBack.SetActive(true);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_NeckleBack.SetActive(true);
    }
}
