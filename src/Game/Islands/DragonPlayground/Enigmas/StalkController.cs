namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The end of a neck or stalk: it glides between its anchors, and follows a finger that pulls it.</summary>
public abstract class StalkController : InteractableObject
{
    private const float GlidesPerSecond = 4;
    private const float DegreesPerSecond = 360;

    /// <summary>The end of the stalk.</summary>
    public Node m_TargetTransform = null!;

    /// <summary>The atom that the child pulls.</summary>
    public Node m_DragTransform = null!;

    /// <summary>Where the end hides.</summary>
    public Node m_StartTransform = null!;
    public Node m_RotationTransform = null!;

    protected Node? m_ActiveTransform;

    private Vec3 m_PrevPosition;
    private float m_FadeFactor;
    private Vec3 m_DragPosition;

    private VerletAtom Atom => m_DragTransform.Get<VerletAtom>()!;

    public override void OnFrame()
    {
        if (m_ActiveTransform != null)
        {
            m_FadeFactor = Maths.Clamp01(m_FadeFactor + GlidesPerSecond * Clock.Delta);
            m_TargetTransform.Position = Vec3.Lerp(m_PrevPosition, m_ActiveTransform.Position, m_FadeFactor);
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        SetTransform(m_DragTransform);
        m_DragPosition = Atom.Position;
        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Atom.Position = Atom.PrevPosition = m_DragPosition.XY;
        SetAuto();
    }

    /// <summary>Comes out, and moves by itself.</summary>
    public abstract void SetAuto();

    public virtual void SetStart() => SetTransform(m_StartTransform);

    public void SetTransform(Node t)
    {
        if (t != m_ActiveTransform)
        {
            m_ActiveTransform = t;
            m_PrevPosition = m_TargetTransform.Position;
            m_FadeFactor = 0;
        }
    }

    /// <summary>One frame's turn towards the given angles, of which x and y are taken at once.</summary>
    protected void TurnTowards(Vec3 angles) =>
        m_RotationTransform.LocalAngles = angles.WithZ(
            Maths.MoveTowardsAngle(m_RotationTransform.LocalAngles.Z, angles.Z, DegreesPerSecond * Clock.Delta)
        );
}
