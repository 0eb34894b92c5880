namespace Marrowvale.Game.Characters;

/// <summary>
/// Stops a character's animator while nobody can see it, and races it for a few frames whenever it comes back, so
/// that the character is found in a natural pose.
/// </summary>
public class OptiCharacterAnimator : InteractableObject
{
    private const float SlowestRace = 10;
    private const float FastestRace = 30;

    public CharacterAnimatorBase? m_CAnimator;
    public StateAnimator m_Animator = null!;
    public bool m_EnabledByVisual;
    public bool m_EnabledBySelector = true;
    public bool m_EnabledByED = true;

    /// <summary>Frames left to run whether or not the character is seen.</summary>
    public int m_Precount;
    public int m_PrecountValue = 10;

    public override void OnActivate()
    {
        base.OnActivate();
        m_EnabledByED = true;
        m_Precount = m_PrecountValue;
        Refresh();
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        m_EnabledByED = false;
        m_Precount = 0;
        Refresh();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Precount = m_PrecountValue;
        Refresh();
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableAnimator(true);
        m_EnabledBySelector = true;
        m_Precount = 0;
        StopAllRoutines();
    }

    /// <summary>False while the character is in the tray.</summary>
    public void EnableBySelector(bool e)
    {
        m_EnabledBySelector = e;
        m_Precount = e ? m_Precount : m_PrecountValue;
        Refresh();
    }

    public void EnableByVusuality(bool e)
    {
        m_EnabledByVisual = e;
        Refresh();
    }

    public void Refresh()
    {
        var isSettling = m_Precount > 0;
        var isOn = m_EnabledByED && (isSettling || (m_EnabledByVisual && m_EnabledBySelector));
        EnableAnimator(isOn);
        if (isSettling && Node.IsActive)
        {
            StopAllRoutines();
            StartRoutine(CountDown());
        }
        if (m_CAnimator != null)
        {
            var speed = isSettling && m_EnabledBySelector ? Rng.Range(SlowestRace, FastestRace) : 1;
            m_CAnimator.SetSpeed(isOn ? speed : 0);
        }
    }

    private void EnableAnimator(bool isOn)
    {
        m_Animator.Enabled = isOn;
        if (isOn && m_CAnimator != null)
        {
            // Restarting it applies its main animation again.
            m_CAnimator.Enabled = false;
            m_CAnimator.Enabled = true;
        }
    }

    private IEnumerator CountDown()
    {
        while (m_Precount > 0)
        {
            m_Precount--;
            yield return null;
        }
        Refresh();
    }
}

/// <summary>Tells a character's animator when the renderer on this node comes into view and leaves it.</summary>
public class OptiCharacterAnimationPass : Component
{
    public OptiCharacterAnimator m_Animator = null!;

    public override void OnBecameVisible() => Report(true);

    public override void OnBecameInvisible() => Report(false);

    private void Report(bool isVisible)
    {
        if (m_Animator != null)
        {
            m_Animator.EnableByVusuality(isVisible);
        }
    }
}
