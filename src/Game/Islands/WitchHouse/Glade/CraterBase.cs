namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A crater with a button, which a touch presses in for a while.</summary>
public abstract class CraterBase : InteractableObject
{
    public float m_TurnOffTime = 5;
    public Node? m_IdleButton;
    public Node? m_PressedButton;
    private protected Routine? m_Routine;

    public override void PostLoad()
    {
        base.PostLoad();
        SetEffect(false);
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        StopRoutine(m_Routine);
        m_Routine = null;
    }

    public virtual void SetEffect(bool e)
    {
        m_IdleButton.OrNull()?.SetActive(!e);
        m_PressedButton.OrNull()?.SetActive(e);
    }

    public IEnumerator DelayedDisable()
    {
        yield return Wait.Seconds(m_TurnOffTime);
        m_Routine = null;
        SetEffect(false);
    }

    private protected void Erupt()
    {
        SetEffect(true);
        m_Routine = StartRoutine(DelayedDisable());
    }
}
