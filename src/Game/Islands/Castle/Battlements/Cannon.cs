namespace Marrowvale.Game.Islands.Castle;

/// <summary>Raises the cannon's barrel while something to shoot is near, or for a second after a tap.</summary>
public class Cannon : InteractableObject
{
    private const float SecondsRaised = 1;

    public CannonAnimator m_Animator = null!;
    public List<string> m_ProjectilesNames = [];
    public CannonSnapperHolder m_SnapperHolder = null!;
    public bool m_Clickable;

    private readonly HashSet<PhysicsBody> m_Bodies = [];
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

    public void Refresh()
    {
        // A destroyed body never reports that it has left.
        m_Bodies.RemoveWhere(body => body == null);
        m_Animator.EntersProjectile(m_Bodies.Count > 0);
    }

    private IEnumerator CloseOpened()
    {
        yield return Wait.Seconds(SecondsRaised);
        m_ClickOpen = null;
        Refresh();
    }

    private void ForgetTap()
    {
        StopRoutine(m_ClickOpen);
        m_ClickOpen = null;
    }

    private bool IsProjectile(PhysicsBody body) =>
        m_ProjectilesNames.Contains(RegistratorNamesAndIds.TruncateId(body.GetRoot().Name));
}
