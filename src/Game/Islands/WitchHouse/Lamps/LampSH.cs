/*
 * Lights a lamp from the diamond held in it and darkens it on release, reset or a move to the
 * tray. Snapping and switching back on both go through LightFrom, which looks up the diamond's
 * palette colour. EnableLight then applies the state to the flickering sprite, the particles and
 * the moths together.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A lamp that shines in the colour of the diamond that is put into it.</summary>
public class LampSH : DiamondSnapperHolder
{
    private const string MothKey = "lamp";

    public SpriteAlphaFlickering m_LightFlickering = null!;
    public ParticleEmitter? m_Particles;

    /// <summary>The moths that come to the light.</summary>
    public RandomZigZagFlyHub? m_ZigZags;
    /// <summary>
    /// Keeps the last colour, which the switch-off calls pass back in, so going dark leaves the
    /// tint as it was.
    /// </summary>
    public Rgba m_Color = Rgba.White;

    public override void ResetState()
    {
        EnableLight(false, m_Color, null);
        m_LightFlickering.Reset();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        LightFrom(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        EnableLight(false, m_Color, snapper);
    }

    public virtual void EnableLight(bool value, Rgba color, Snapper? snapper)
    {
        m_LightFlickering.m_Sprite.Tint = m_Color = color;
        m_LightFlickering.SetOn(value);
        if (m_Particles != null)
        {
            Misc.EnableEmission(m_Particles, value);
        }
        if (m_ZigZags != null && m_ZigZags.Node.IsActive)
        {
            m_ZigZags.Enable(value, MothKey);
        }
    }

    /// <summary>
    /// Switching on relights from the diamond still held; an empty lamp stays as it is.
    /// </summary>
    public void ToggleLamp(bool on)
    {
        if (!on)
        {
            EnableLight(false, m_Color, null);
        }
        else if (GetAnySnappedSnapper() is { } snapper)
        {
            LightFrom(snapper);
        }
    }

    /// <summary>
    /// Without a palette instance or a Diamond among the snapper's children, EnableLight isn't
    /// called and the lamp keeps its state.
    /// </summary>
    private void LightFrom(Snapper snapper)
    {
        if (MultiDiamondMeshExporter.Instance is { } palettes)
        {
            snapper.RunChilds<Diamond>(diamond => EnableLight(true, palettes.GetColor(diamond.GetColor()), snapper));
        }
    }
}

/// <summary>Puts the diamond lamp out for as long as it is in the tray.</summary>
public class LampSelectificator : SelificatorBase
{
    public override void SetGui() => RunChilds<LampSH>(lamp => lamp.ToggleLamp(false));

    public override void SetGame() => RunChilds<LampSH>(lamp => lamp.ToggleLamp(true));
}
