namespace Marrowvale.Game.Characters;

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
