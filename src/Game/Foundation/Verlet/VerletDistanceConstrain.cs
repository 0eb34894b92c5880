namespace Marrowvale.Game.Foundation;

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
