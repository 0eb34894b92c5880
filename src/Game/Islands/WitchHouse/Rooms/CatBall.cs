namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The cat's ball of yarn, whose loose end unrolls and dangles for as long as it is held.</summary>
public class CatBall : InteractableObject
{
    private const int Idle = -1;
    private const int RolledUp = 0;
    private const int Unrolled = 1;
    private const float ScalePerSecond = 3;
    private const float SmallestScale = 0.05f;

    public Node m_ScaleTransform = null!;
    public DynamicVerletSystem m_System = null!;
    public float m_Scale;
    public int m_ScaleTarget;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Run(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Run(false);
    }

    public override void PostLoad()
    {
        base.PostLoad();

        // The hand that holds a flail may have been loaded first, and let the chain out already.
        SetDynamic(m_ScaleTarget == Unrolled);
    }

    public override void OnFrame()
    {
        if (m_ScaleTarget == Idle)
        {
            return;
        }

        m_Scale = Maths.MoveTowards(m_Scale, m_ScaleTarget, ScalePerSecond * Clock.Delta);
        if (m_Scale > 0)
        {
            m_ScaleTransform.LocalScale = Vec3.One * MathF.Max(m_Scale, SmallestScale);
        }
        else
        {
            SetDynamic(false);
            m_ScaleTarget = Idle;
        }
    }

    /// <summary>Lets the yarn grow, or freezes it and lets it shrink away.</summary>
    public void Run(bool active)
    {
        if (active)
        {
            SetDynamic(true);
        }
        m_ScaleTarget = active ? Unrolled : RolledUp;
        m_System.SetActivity(active);
    }

    /// <summary>Shows the yarn and lets it swing, or hides it.</summary>
    public virtual void SetDynamic(bool dynamic)
    {
        m_ScaleTransform.SetActive(dynamic);
        m_System.SetActivity(dynamic);
        if (!dynamic)
        {
            m_ScaleTransform.LocalScale = Vec3.Zero;
            return;
        }

        m_System.LoadDefaultState();
        m_Scale = MathF.Max(m_Scale, SmallestScale);
        m_ScaleTransform.LocalScale = Vec3.One * m_Scale;
        m_System.ResetMotionWithInternalPosition();
    }
}

/// <summary>The cat's clockwork mouse, which scurries about where it lands.</summary>
public class CatMouseDynamicObject : DynamicObject
{
    public ClipPlayer m_Animation = null!;

    public override void ObjectDrop()
    {
        base.ObjectDrop();
        m_Animation.Stop();
        m_Animation.Play();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.Stop();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Animation.Stop();
    }
}
