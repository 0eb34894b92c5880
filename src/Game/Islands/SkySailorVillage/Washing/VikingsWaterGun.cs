namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Aims a gun away from its machine, the more downwards the higher it is held.</summary>
public class VikingsWaterGun : InteractableObject
{
    private const float AimSeconds = 0.2f;
    private const float RestSeconds = 0.4f;

    public Node m_Gun = null!;

    /// <summary>The gun's side and height are measured from here.</summary>
    public Node m_Center = null!;
    public Node m_RopeCenter = null!;

    /// <summary>Slides along its x as the hose is pulled out.</summary>
    public Node? m_Rope;

    /// <summary>Degrees for each unit of height.</summary>
    public float m_RotMul = 30;
    public float m_RotAdd;
    public float m_RopeMul;
    public float m_IdleRotation;

    /// <summary>At rest it faces left.</summary>
    public bool m_IdleFlipBack;
    public VerletSystem m_System = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_System.UsedController(true, GetHashCode());
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        FreshTween(m_Gun).LocalRotation(new(0, 0, m_IdleRotation), RestSeconds).Go();
        if (m_IdleFlipBack)
        {
            m_Gun.LocalScale = new(-1, 1, 1);
        }

        if (m_Rope != null)
        {
            FreshTween(m_Rope).LocalPosition(Vec3.Zero, RestSeconds).Go();
        }

        m_System.UsedController(false, GetHashCode());
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var offset = m_Gun.Position - m_Center.Position;
        var side = offset.X >= 0 ? 1 : -1;
        m_Gun.LocalScale = new(side, 1, 1);
        FreshTween(m_Gun).LocalRotation(new(0, 0, -side * (m_RotAdd + offset.Y * m_RotMul)), AimSeconds).Go();

        if (m_Rope != null)
        {
            FreshTween(m_Rope);
            m_Rope.LocalPosition =
                Vec3.Right * (Vec2.Distance(m_Gun.Position.XY, m_RopeCenter.Position.XY) * m_RopeMul);
        }
    }

    private static TweenAdaptive FreshTween(Node node) => TweenAdaptive.Begin(node).Stop();
}
