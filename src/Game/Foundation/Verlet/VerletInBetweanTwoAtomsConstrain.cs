namespace Marrowvale.Game.Foundation;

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
