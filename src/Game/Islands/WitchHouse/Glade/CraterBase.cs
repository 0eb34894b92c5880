/*
 * Runs a crater through a timed cycle: a touch leads a subclass to call Erupt, which switches the
 * effect on and starts the routine that switches it off after m_TurnOffTime seconds. Subclasses
 * override SetEffect to add their own effect to the swap of the button nodes. CraterEffects
 * refuses a new eruption while its effect node is active, CraterRunnerEffect while m_Routine is
 * set.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A crater with a button, which a touch presses in for a while.</summary>
public abstract class CraterBase : InteractableObject
{
    public float m_TurnOffTime = 5;
    public Node? m_IdleButton;
    public Node? m_PressedButton;
    /// <summary>
    /// Set while a switch-off is pending; DelayedDisable and OnDeactivate clear it.
    /// </summary>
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

/// <summary>A crater that spouts smoke, flames or lights at a touch.</summary>
public class CraterEffects : CraterBase
{
    public Node m_Effect = null!;
    public SoundType m_SoundFX;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (!m_Effect.IsActiveSelf)
        {
            Erupt();
            Node.PlaySound(m_SoundFX);
        }
        base.ActionDown(mousePosition, index);
    }

    public override void OnDeactivate()
    {
        // The base call stops the pending switch-off and clears m_Routine, so the effect must end
        // before it. Left active, the effect node would block later eruptions.
        if (m_Routine is not null)
        {
            SetEffect(false);
        }
        base.OnDeactivate();
    }

    public override void SetEffect(bool e)
    {
        base.SetEffect(e);
        m_Effect.SetActive(e);
    }
}

/// <summary>A crater from which little creatures run out at a touch.</summary>
public class CraterRunnerEffect : CraterBase
{
    public List<TrackRunners> m_Runners = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (m_Routine is null)
        {
            Erupt();
        }
        base.ActionDown(mousePosition, index);
    }

    public override void SetEffect(bool e)
    {
        base.SetEffect(e);
        // PostLoad and the switch-off pass false, which must not send the runners out.
        if (e)
        {
            m_Runners.ForEach(troop => troop.StartTrackRunners());
        }
    }
}
