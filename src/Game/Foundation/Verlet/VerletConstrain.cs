namespace Marrowvale.Game.Foundation;

/// <summary>A rule between atoms, which the system satisfies a little better in each of several passes.</summary>
public class VerletConstrain : VerletObject
{
    /// <summary>An error that is not worth correcting.</summary>
    protected const float Slack = 0.001f;

    /// <summary>The atoms have been put in their rest pose.</summary>
    public virtual void PostLoad() { }

    /// <param name="scale">How much larger than at rest the object is just now.</param>
    public virtual void FixedProcess(float scale) { }
}

/// <summary>Keeps two atoms as far apart as they are in the rest pose: one link of a rope.</summary>
public class VerletDistanceConstrain : VerletConstrain
{
    /// <summary>The share of the error by which each free end moves in a pass.</summary>
    public float m_Tensile = 1;
    public Node m_TA = null!;
    public Node m_TB = null!;
    public bool m_AcceptControllable;
    public float m_DistanceMul = 1;

    protected VerletAtom m_A = null!;
    protected VerletAtom m_B = null!;

    public float m_Distance { get; private set; }

    protected float Length => MathF.Max(Vec2.Distance(m_A.Position, m_B.Position), Maths.Tolerance);

    public override void OnCreate() => PostLoad();

    public override void PostLoad()
    {
        (m_A, m_B) = (m_TA.Get<VerletAtom>()!, m_TB.Get<VerletAtom>()!);
        m_Distance = Vec2.Distance(m_TA.Position.XY, m_TB.Position.XY);
    }

    public override void FixedProcess(float scale)
    {
        var excess = Length - m_Distance * scale * m_DistanceMul;
        if (MathF.Abs(excess) > Slack)
        {
            Shorten(excess, Yields(m_A), Yields(m_B));
        }
    }

    protected void Shorten(float excess, bool moveA, bool moveB)
    {
        var correction = (m_A.Position - m_B.Position) * (excess * m_Tensile / Length);
        m_A.Position -= moveA ? correction : Vec2.Zero;
        m_B.Position += moveB ? correction : Vec2.Zero;
    }

    private bool Yields(VerletAtom atom) => !atom.Stable || (m_AcceptControllable && atom.Controllable);
}

/// <summary>Keeps an atom on the line between two others, pinned or not, which makes a rope stiff.</summary>
public class VerletInBetweanTwoAtomsConstrain : VerletConstrain
{
    public float m_Tensile = 1;
    public VerletAtom m_Atom = null!;
    public Node m_TA = null!;
    public Node m_TB = null!;

    /// <summary>Where between the two it belongs, from 0 to 1.</summary>
    public float m_Proc;

    private VerletAtom m_A = null!;
    private VerletAtom m_B = null!;

    public override void OnCreate() => PostLoad();

    public override void PostLoad() => (m_A, m_B) = (m_TA.Get<VerletAtom>()!, m_TB.Get<VerletAtom>()!);

    public override void FixedProcess(float scale)
    {
        var bend = m_Atom.Position - Vec2.LerpUnclamped(m_A.Position, m_B.Position, m_Proc);
        if (bend.Length > Slack)
        {
            var correction = bend * (0.5f * m_Tensile);
            m_Atom.Position -= correction;
            m_A.Position += correction;
            m_B.Position += correction;
        }
    }
}
