namespace Marrowvale.Game.Islands.Castle;

/// <summary>The fire under the soup pot, which makes it boil and lights the wall behind it.</summary>
public class BigPotFire : FirePlace
{
    private const float ColdGlow = 95 / 255f;

    public BigPotSnapperHolder? m_BigPot;

    /// <summary>A picture with a <see cref="TweenMaterialColor"/> that makes it flicker.</summary>
    public Node m_WallGlow = null!;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_BigPot.OrNull()?.SetAnimationToCrazy();
    }

    public override void SetIntensityLevelVisual(int level)
    {
        base.SetIntensityLevelVisual(level);
        m_BigPot.OrNull()?.SetIntensityLevelVisual(level);
        var flicker = m_WallGlow.Get<TweenMaterialColor>()!;
        flicker.Enabled = level > 0;
        if (level < 1)
        {
            flicker.Colour = Rgba.White.WithAlpha(ColdGlow);
        }
    }
}
