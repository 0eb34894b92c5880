namespace Marrowvale.Game.Islands.Castle;

/// <summary>Throws whatever lies in its bucket when it is tapped.</summary>
public class Catapult : InteractableObject
{
    public CatapultAnimator m_Animator = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Animator.IsBusy())
        {
            m_Animator.Anim_Start();
        }
    }
}

/// <summary>Runs the catapult's throw. The clip calls its methods at its key frames.</summary>
public class CatapultAnimator : InteractableObject
{
    public const string FireTrigger = "Fire";

    private const float FlySoundDelay = 0.3f;
    private const float SecondsToRunOut = 10;

    public StateAnimator m_Animator = null!;
    public SnapperHolder m_SnapperHolder = null!;
    public PhysicsBody m_SnapperCollider = null!;

    private readonly SoundType[] m_FlySounds = FlySounds.All();
    private bool m_Busy;

    public override void OnDeactivate() => ResetAnimation(hard: m_Busy);

    public override void ResetState()
    {
        base.ResetState();
        ResetAnimation(hard: true);
    }

    public override void PreSave() => ResetAnimation(hard: true);

    public bool IsBusy() => m_Busy;

    public void Anim_Start()
    {
        m_Busy = true;
        m_Animator.SetTrigger(FireTrigger);
        Node.PlaySound(CastleSounds.Floor3.CatapultFireOnly);
        if (m_SnapperHolder.GetAnySnappedSnapper() != null)
        {
            Node.PlayOneOf(m_FlySounds, FlySoundDelay);
        }
        foreach (var body in BucketBodies())
        {
            body.EnableBy(false, this.HashKey());
        }
    }

    public void Anim_FlightEnd() =>
        m_SnapperHolder.GetSnappedSnappers().ForEach(load => SceneObjectHelper.SafeDestroyObject(load?.Node));

    public void Anim_End()
    {
        m_Busy = false;
        foreach (var body in BucketBodies())
        {
            body.EnableBy(true, this.HashKey());
            body.Refresh();
        }
    }

    /// <param name="hard">Whether what lies in the bucket goes too.</param>
    public void ResetAnimation(bool hard)
    {
        if (Node.IsActive)
        {
            m_Animator.Advance(SecondsToRunOut);
        }
        Anim_End();
        if (hard)
        {
            Anim_FlightEnd();
        }
    }

    /// <summary>The bodies of the bucket and of its load, so that nothing is snatched out in mid-throw.</summary>
    private IEnumerable<PhysicsBody> BucketBodies() =>
        m_SnapperHolder.Node.GetAllBelow<PhysicsBody>(includeInactive: true).Append(m_SnapperCollider);
}

/// <summary>Keeps a rope taut between the catapult's arm and its winch.</summary>
public class CatapultRope : Component
{
    public Node m_Start = null!;
    public Node m_End = null!;
    public LineView m_Rope = null!;

    private readonly Vec3[] m_Positions = new Vec3[2];

    // Late, so that it follows the pose which the clip has just given to the arm.
    public override void OnLateFrame()
    {
        m_Positions[0] = m_Start.Position;
        m_Positions[1] = m_End.Position;
        m_Rope.SetPoints(m_Positions);
    }
}
