/*
 * Passes the state of the stove's fire on to its two plates. Each level change arrives in
 * SetIntensityLevelVisual, but only a change between burning and out flips m_Hot, fades the glow
 * and tells both plates.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The stove: its two plates are hot for as long as its fire burns.</summary>
public class Virykle : FirePlace
{
    private const float GlowSeconds = 2;
    private const float GlowDelay = 2;
    private const float ResetSeconds = 0.01f;

    public Kaitlente m_HotL = null!;
    public Kaitlente m_HotR = null!;

    private bool m_Hot;

    public override void SetIntensityLevelVisual(int level)
    {
        base.SetIntensityLevelVisual(level);
        // Reads as m_Hot == (level > 0), so a log that takes the fire from 1 to 2 does not start
        // the fade again.
        if (m_Hot == level > 0)
        {
            return;
        }

        m_Hot = !m_Hot;
        FadeGlow(GlowSeconds);
        m_HotL.SetHotForBake(m_Hot);
        m_HotR.SetHotForBake(m_Hot);
    }

    public override void ResetState()
    {
        // By the time this returns, m_Hot is false through the override above, so the short fade
        // ends in a plate without glow.
        base.ResetState();
        FadeGlow(ResetSeconds);
    }

    private void FadeGlow(float seconds)
    {
        var glow = Rgba.White.WithAlpha(m_Hot ? 1 : 0);
        TweenMaterialColor.Begin(m_HotL.Node, seconds, glow, GlowDelay);
        TweenMaterialColor.Begin(m_HotR.Node, seconds, glow, GlowDelay);
    }
}
