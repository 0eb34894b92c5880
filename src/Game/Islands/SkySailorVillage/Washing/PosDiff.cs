namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Tells an animator how far its node is from home.</summary>
public class PosDiff : Component
{
    public const string X = "PosX";
    public const string Y = "PosY";

    public StateAnimator m_Animator = null!;

    /// <summary>The offsets that count as 1.</summary>
    public Vec2 m_Range;
    public float m_RMul = 1;

    public override void OnFrame()
    {
        m_Animator.SetFloat(X, Maths.DivideOrZero(Node.LocalPosition.X, m_Range.X) * m_RMul);
        m_Animator.SetFloat(Y, Maths.DivideOrZero(Node.LocalPosition.Y, m_Range.Y) * m_RMul);
    }
}
