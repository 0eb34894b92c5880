namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Hangs a bed between the ends of its two ropes, the right way up even when they have crossed.</summary>
public class HangBedTranform : Component
{
    private const float NoLength = 1e-15f;

    public Node m_A = null!;
    public Node m_B = null!;

    /// <summary>Marks the side of the bed that is up.</summary>
    public Node m_C = null!;
    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public override void OnLateFrame()
    {
        var start = m_A.Position;
        var end = m_B.Position;
        var along = (end - start).XY;
        var fromMarker = ((start + end) / 2 - m_C.Position).XY;
        if (along.X * fromMarker.Y - along.Y * fromMarker.X > 0)
        {
            start = end;
            along = -along;
        }

        var degrees = along.Length < NoLength ? 0 : float.RadiansToDegrees(MathF.Atan2(along.Y, along.X));
        Node.Position = start;
        Node.LocalPosition = Node.LocalPosition.WithZ(m_InitialPosition.Z);
        Node.Angles = new(0, 0, degrees);
    }
}

/// <summary>The ropes of a hanging bed, which jerk at a touch.</summary>
public class HangBedRopes : InteractableObject
{
    public StaticVerletSystem m_System = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_System.AddForce();
    }
}

/// <summary>The shadow under the hanging bed: the lower the bed, the larger and darker it is.</summary>
public class HangBedShadow : Component
{
    public Node m_ShadowTransform = null!;
    public Node m_ShadowOrentTransform = null!;
    public Node m_BedOrentTransform = null!;
    public MeshView m_Renderer = null!;

    /// <summary>The height at and below which the shadow is at its fullest.</summary>
    public float m_Distance;
    public float m_MinScale;
    public float m_MaxScale;
    public float m_MinAlpha;
    public float m_MaxAlpha;

    public override void OnFrame()
    {
        var bed = m_BedOrentTransform.Position;
        var height = MathF.Abs(m_ShadowOrentTransform.Position.Y - bed.Y);
        var nearness = height <= m_Distance ? 1 : Maths.Clamp01(m_Distance / height);
        m_ShadowOrentTransform.LocalScale = Vec3.One * Maths.Lerp(m_MinScale, m_MaxScale, nearness);
        m_ShadowTransform.Position = m_ShadowTransform.Position.WithX(bed.X);
        m_Renderer.Material?.Colour = Rgba.White.WithAlpha(Maths.Lerp(m_MinAlpha, m_MaxAlpha, nearness));
    }
}
