namespace Marrowvale.Game.Characters;

/// <summary>A flag that may change the character's pose.</summary>
public class BoolDecisionType : DecisionTypeBase
{
    public bool m_On;

    public bool IsOn() => m_On;

    public override void ResetState() => m_On = false;

    public virtual void SetOn(bool e)
    {
        m_On = e;
        RefreshAnimation();
    }

    /// <summary>An act that starts or ends also renews the central decision of a character at rest.</summary>
    protected void RefreshThroughCentral()
    {
        if (m_Parent.Get<CentralBehaviourDecisionTypeBase>() is { m_On: true } central)
        {
            central.SetOn(true);
        }

        RefreshAnimation();
    }
}
