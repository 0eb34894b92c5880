namespace Marrowvale.Game.Islands.WitchHouse;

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
