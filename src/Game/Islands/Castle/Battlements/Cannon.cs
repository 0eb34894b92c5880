/*
 * Raises a cannon's barrel for nearby ammunition or a tap, fires what is put into the raised
 * muzzle, and destroys it at the end of the shot. Collider events and taps reach the animator
 * through one call, which sets the ready parameter. While that parameter is set the muzzle accepts
 * an object, and snapping it in marks the shot busy and starts the clip. From then on taps, snaps
 * and ready changes are refused until the end of the shot clears the flag and asks the cannon to
 * work out the barrel anew from the bodies still near it.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>Raises the cannon's barrel while something to shoot is near, or for a second after a tap.</summary>
public class Cannon : InteractableObject
{
    private const float SecondsRaised = 1;

    public CannonAnimator m_Animator = null!;
    public List<string> m_ProjectilesNames = [];
    public CannonSnapperHolder m_SnapperHolder = null!;
    public bool m_Clickable;

    /// <summary>
    /// Bodies in range whose names match. The barrel is wanted up while this set has an entry, so
    /// one projectile leaving does not lower it for another.
    /// </summary>
    private readonly HashSet<PhysicsBody> m_Bodies = [];
    /// <summary>
    /// Doubles as the flag for a running tap: it is not null from the tap until the wait ends or is
    /// cancelled.
    /// </summary>
    private Routine? m_ClickOpen;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Clickable || m_Animator.IsBusy())
        {
            return;
        }
        if (m_ClickOpen is not null)
        {
            EngineLog.Info("The cannon is still raised from the last tap");
            return;
        }
        m_Animator.EntersProjectile(true);
        m_ClickOpen = StartRoutine(CloseOpened());
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (IsProjectile(p))
        {
            m_Bodies.Add(p);
            Refresh();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (IsProjectile(p))
        {
            m_Bodies.Remove(p);
            Refresh();
        }
    }

    public override void ResetState()
    {
        m_Bodies.Clear();
        ForgetTap();
    }

    public override void OnDeactivate() => ForgetTap();

    /// <summary>
    /// Works the barrel out from the whole set rather than from one event, so it can be called at
    /// any moment. During a shot the animator drops the request, and Anim_End calls here again to
    /// catch up.
    /// </summary>
    public void Refresh()
    {
        // A destroyed body never reports that it has left.
        m_Bodies.RemoveWhere(body => body == null);
        m_Animator.EntersProjectile(m_Bodies.Count > 0);
    }

    private IEnumerator CloseOpened()
    {
        yield return Wait.Seconds(SecondsRaised);
        // Cleared before the refresh, so that the next tap is accepted. The refresh keeps the
        // barrel up if a projectile has come near within the second.
        m_ClickOpen = null;
        Refresh();
    }

    /// <summary>
    /// A stopped routine cannot clear its own handle. Left set, the handle would make ActionDown
    /// refuse each later tap.
    /// </summary>
    private void ForgetTap()
    {
        StopRoutine(m_ClickOpen);
        m_ClickOpen = null;
    }

    /// <summary>
    /// The name compared is that of the body's root after TruncateId, so the list has to hold names
    /// in that form, matched to the letter.
    /// </summary>
    private bool IsProjectile(PhysicsBody body) =>
        m_ProjectilesNames.Contains(RegistratorNamesAndIds.TruncateId(body.GetRoot().Name));
}

/// <summary>Runs the cannon's shot. The clips call its methods at their key frames.</summary>
public class CannonAnimator : InteractableObject
{
    public const string ReadyParameter = "ReadyToFire";
    public const string FireParameter = "Fire";

    private const float RunOutSpeed = 1000;

    public StateAnimator m_Animator = null!;
    public SnapperHolder m_SnapperHolder = null!;

    /// <summary>The effects that the shot's clip shows. A shot that is cut short must hide them.</summary>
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
        m_Busy = false;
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
        // Has to follow Anim_End, because each signal sent there puts the speed back to 1.
        m_Animator.Speed = RunOutSpeed;
        m_Particles.ForEach(effect => effect.SetActive(false));
    }

    private void Signal(string parameter, bool value)
    {
        m_Animator.SetBool(parameter, value);
        m_Animator.Speed = 1;
    }

    private void PlayWhileBusy(string sound)
    {
        if (m_Busy)
        {
            Node.PlaySound(sound);
        }
    }
}

/// <summary>The cannon's muzzle: what goes in while the barrel is raised is fired.</summary>
public class CannonSnapperHolder : SnapperHolder
{
    public CannonAnimator m_Animator = null!;

    public override bool CanSnap(Snapper snapper) =>
        !m_Animator.IsBusy() && m_Animator.IsReadyToFire() && base.CanSnap(snapper);

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        // Busy from here on, so CanSnap refuses a second object until the shot ends.
        m_Animator.Anim_Start();
        this.EnableBodiesBelow(snapper.Node, false);
    }
}

/// <summary>The whistles of a shot in the air, which the cannon and the catapult share.</summary>
internal static class FlySounds
{
    /// <summary>
    /// A new array comes from each call, so one caller's changes to it do not reach another.
    /// </summary>
    public static SoundType[] All() =>
        [
            CastleSounds.Floor3.RockFly1,
            CastleSounds.Floor3.RockFly2,
            CastleSounds.Floor3.RockFly3,
            CastleSounds.Floor3.RockFly4,
        ];
}
