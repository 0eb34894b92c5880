/*
 * Runs the bat cave's effects on top of the base class's timing. Opening, closing and loading all
 * pass through SetOpen, which keeps the open flag, the clickable body and the repeating flight
 * routine in step. A touch on the cave mouth reaches BatsOnClick, which sends out a few bats and
 * restarts the wait.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The bat cave: a flock pours out when it opens, and a few more every now and then.</summary>
public class RovidavBatsActionWait : EnigmaButtonActionWait
{
    private const float FlutterDelay = 0.2f;
    private const float SqueakDelay = 0.4f;

    public ParticleEmitter m_InitialParticles = null!;
    public ParticleEmitter m_LoopingParticles = null!;
    public PhysicsBody m_BatsClick = null!;

    private bool _isOpen;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        // Applies the flag even if nothing has opened the cave yet, so the click body starts out
        // matching it.
        SetOpen(_isOpen);
    }

    /// <summary>The flights die with the floor's activity.</summary>
    public override void OnActivate() => RestartFlights();

    public override void PostLoad(bool e)
    {
        base.PostLoad(e);
        SetOpen(e);
    }

    public override void StartOpen()
    {
        base.StartOpen();
        FlyOut(m_InitialParticles);
        Node.PlaySound(ForestSounds.Bats, SqueakDelay);
        SetOpen(true);
    }

    public override void StartClose()
    {
        base.StartClose();
        SetOpen(false);
    }

    public void BatsOnClick()
    {
        FlyOut(m_LoopingParticles);
        // Starts the wait over, so the next unprompted flight comes 6 to 8 seconds after this
        // touch.
        RestartFlights();
    }

    private void SetOpen(bool open)
    {
        _isOpen = open;
        m_BatsClick.EnableBy(open, this.HashKey());
        RestartFlights();
    }

    private void RestartFlights()
    {
        // Stopping first keeps a single loop alive; otherwise each touch or reopening would add
        // another.
        StopAllRoutines();
        if (_isOpen)
        {
            StartRoutine(Flights());
        }
    }

    private IEnumerator Flights()
    {
        while (true)
        {
            // Waits before the first flight, so the opening flock goes out alone.
            yield return Wait.Seconds(Rng.Range(6f, 8f));
            FlyOut(m_LoopingParticles);
        }
    }

    private void FlyOut(ParticleEmitter bats)
    {
        Node.PlaySound(CastleSounds.Floor1.BatFlyOut, FlutterDelay);
        bats.Play();
    }
}

/// <summary>The mouth of the bat cave, where a touch startles a few bats.</summary>
public class BatsEnigmaHoleClick : InteractableObject
{
    private const float CooldownSeconds = 0.2f;

    public RovidavBatsActionWait m_BatsAction = null!;

    private bool m_Cooldown;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // Touches within 0.2 seconds of an accepted one are dropped before the base class sees
        // them.
        if (m_Cooldown)
        {
            return;
        }

        base.ActionDown(mousePosition, index);
        m_BatsAction.BatsOnClick();
        m_Cooldown = true;
        CallLater(CooldownToggle, CooldownSeconds);
    }

    private void CooldownToggle() => m_Cooldown = false;
}
