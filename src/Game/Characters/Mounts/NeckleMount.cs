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

/// <summary>A key that gets a string when it is hung round a neck.</summary>
public class KeyNeckleMount : NeckleMount
{
    public Node m_NeckleFront = null!;

    public override void PlayEffects(CharacterTrigger trigger)
    {
        base.PlayEffects(trigger);
        m_NeckleFront.SetActive(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        ShowString(false);
    }

    public override void PostLoad() => ShowString(GetTrigger() != null);

    private void ShowString(bool shown)
    {
        m_NeckleBack.SetActive(false);
        m_NeckleFront.SetActive(shown);
    }
}

/// <summary>A thing worn round the ankle.</summary>
public class LegMount : Mount
{
    /// <summary>Fits it to a leg; 1 is its own width.</summary>
    public virtual void SetWidth(float width) { }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        SetWidth(1);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetWidth(1);
    }
}
