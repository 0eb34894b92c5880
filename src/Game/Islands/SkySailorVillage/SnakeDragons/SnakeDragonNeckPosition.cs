namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Places the snake dragon's head, and bends the bones of its neck towards it.</summary>
public class SnakeDragonNeckPosition : AdvancedBehaviour_Old
{
    public const string PosX = "PosX";
    public const string PosY = "PosY";
    private const float Ceiling = 4.1f;
    private const float SlackLength = 6;
    private const float StretchPerUnit = 0.25f;
    private const float TurnPerSecond = 3;

    /// <summary>Half the box in which the head moves, around the head point's parent.</summary>
    public Vec2 m_Range;
    public StateAnimator m_Animator = null!;

    /// <summary>The head is level while the rotator hangs straight below this.</summary>
    public Node m_HeadBackTransform = null!;
    public Node m_RotatorTransform = null!;

    /// <summary>The drawn head.</summary>
    public Node m_PassTransform = null!;

    /// <summary>The bones as the animator poses them.</summary>
    public Node[] m_SourceTransforms = [];

    /// <summary>The bones as they are drawn.</summary>
    public Node[] m_DestinationTransforms = [];
    public Node m_ThisTransform = null!;

    /// <summary>The root of the neck.</summary>
    public Node m_Center = null!;
    public float m_LayerWeight = 1;

    private bool FacesRight => m_ThisTransform.LocalPosition.X / m_Range.X > 0;

    public void SetPositionOnUpdate(Vec3 p)
    {
        p.Y = MathF.Min(p.Y, Ceiling);
        PoseBones(Maths.Clamp01((Vec2.Distance(m_Center.Position.XY, p.XY) - SlackLength) * StretchPerUnit));
        m_ThisTransform.Position = p;
        m_Animator.SetFloat(PosX, m_ThisTransform.LocalPosition.X / m_Range.X);
        m_Animator.SetFloat(PosY, m_ThisTransform.LocalPosition.Y / m_Range.Y);
        m_LayerWeight = Maths.Clamp01(m_LayerWeight + (FacesRight ? -1 : 1) * TurnPerSecond * Clock.Delta);
        m_Animator.SetLayerWeight(1, m_LayerWeight);
    }

    public void Rebuild()
    {
        var angle = Vectors.Angle((m_RotatorTransform.LocalPosition - m_HeadBackTransform.LocalPosition).XY);
        m_PassTransform.LocalAngles = new(0, 0, 180 - angle);
        m_PassTransform.LocalScale = new(FacesRight ? -1 : 1, 1, 1);
        m_PassTransform.Position = m_ThisTransform.Position;
    }

    /// <summary>The further the neck is stretched, the more its middle bones line up.</summary>
    private void PoseBones(float stretch)
    {
        for (var k = 0; k < m_SourceTransforms.Length; k++)
        {
            m_DestinationTransforms[k].Position = m_SourceTransforms[k].Position;
        }

        var last = m_SourceTransforms.Length - 3;
        for (var k = 2; k <= last; k++)
        {
            var straight = Vec3.Lerp(
                m_SourceTransforms[1].LocalPosition,
                m_SourceTransforms[last].LocalPosition,
                (k - 1f) / (last - 1)
            );
            m_DestinationTransforms[k].LocalPosition = Vec3.Lerp(
                m_SourceTransforms[k].LocalPosition,
                straight,
                stretch
            );
        }
    }
}
