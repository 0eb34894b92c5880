/*
 * Turns the cannon's requests and the clips' key frames into animator parameters, sounds and the
 * end of a shot. Anim_Start sets the busy flag on which the whole shot hangs: until Anim_End
 * clears it, changes to the ready parameter are dropped. Deactivation, reset, saving and loading
 * cut a shot short through the same ending, then run the clip out at high speed with its effects
 * hidden.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>Runs the cannon's shot. The clips call its methods at their key frames.</summary>
public class CannonAnimator : InteractableObject
{
    public const string ReadyParameter = "ReadyToFire";
    public const string FireParameter = "Fire";

    private const float RunOutSpeed = 1000;

    public StateAnimator m_Animator = null!;
    public SnapperHolder m_SnapperHolder = null!;

    /// <summary>What the shot's clip shows, and a shot that is cut short must hide.</summary>
    public List<Node> m_Particles = [];
    public Cannon m_Cannon = null!;
    public SoundType m_EnterSound = CastleSounds.Null;
    public SoundType m_CancelSound = CastleSounds.Null;
    public SoundType m_ShootSound = CastleSounds.Null;
    public SoundType m_SnapSound = CastleSounds.Null;

    private readonly SoundType[] m_FlySounds = FlySounds.All();
    private bool m_Busy;

    public override void OnDeactivate() => DestroyActionInProgress();

    public override void ResetState()
    {
        base.ResetState();
        DestroyActionInProgress();
    }

    public override void PreSave() => DestroyActionInProgress();

    public override void PostLoad() => DestroyActionInProgress();

    public bool IsReadyToFire() => m_Animator.GetBool(ReadyParameter);

    public bool IsBusy() => m_Busy;

    public void EntersProjectile(bool ready)
    {
        if (!m_Busy)
        {
            Signal(ReadyParameter, ready);
        }
    }

    public void Anim_Start()
    {
        m_Busy = true;
        Signal(FireParameter, true);
    }

    public void AmmoSnapSound() => Node.PlaySound(m_SnapSound);

    public void AmmoEnterSound() => Node.PlaySound(m_EnterSound);

    public void AmmoLeaveSound() => Node.PlaySound(m_CancelSound);

    public void ShootSound() => Node.PlaySound(m_ShootSound);

    public void Anim_Up() => Node.PlaySound(CastleSounds.Floor3.CannonBarrelUp);

    public void Anim_Down() => Node.PlaySound(CastleSounds.Floor3.CannonBarrelDown);

    public void Anim_Wick() => PlayWhileBusy(CastleSounds.Floor3.CannonWickBurn);

    public void Anim_Roll_Back() => PlayWhileBusy(CastleSounds.Floor3.CannonRoll);

    public void Anim_Shoot()
    {
        if (m_Busy)
        {
            Node.PlaySound(CastleSounds.Floor3.CannonFire);
            Node.PlayOneOf(m_FlySounds);
        }
    }

    public void Anim_End()
    {
        // Cleared first, since the refresh below comes back through EntersProjectile, which
        // ignores the call while busy.
        m_Busy = false;
        // Nothing is snapped when a reset comes between shots; the rest still runs, to clear the
        // fire parameter and settle the barrel.
        if (m_SnapperHolder.GetAnySnappedSnapper() is { } shot)
        {
            m_SnapperHolder.Release(shot);
            SceneObjectHelper.SafeDestroyObject(shot.Node);
        }
        Signal(FireParameter, false);
        m_Cannon.Refresh();
    }

    public void DestroyActionInProgress()
    {
        Anim_End();
        // Set after Anim_End, whose signals put the speed back to 1. The next signal ends the fast
        // run in the same way.
        m_Animator.Speed = RunOutSpeed;
        m_Particles.ForEach(effect => effect.SetActive(false));
    }

    private void Signal(string parameter, bool value)
    {
        m_Animator.SetBool(parameter, value);
        m_Animator.Speed = 1;
    }

    /// <summary>
    /// A shot that is cut short loses its busy flag before the clip is run out, so key frames
    /// passed on the way stay silent.
    /// </summary>
    private void PlayWhileBusy(string sound)
    {
        if (m_Busy)
        {
            Node.PlaySound(sound);
        }
    }
}
