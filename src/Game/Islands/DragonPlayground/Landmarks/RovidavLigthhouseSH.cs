/*
 * Shows one of several light shapes by the size of the lamp's diamond and tints them with the
 * colour it is given. EnableLight only gives each shape a fade direction; the shape's own physics
 * step then moves its alpha and writes it to the materials. Changing the diamond therefore
 * cross-fades the old shape into the new one.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The lighthouse's lamp, whose light has the colour of its diamond and a shape by its size.</summary>
public class RovidavLigthhouseSH : LampSH
{
    /// <summary>A shape for each size of diamond, smallest first.</summary>
    public RovidavLighthouseEntity[] m_Types = [];

    /// <summary>
    /// The size is used directly as an index, so m_Types must be in the order of the size values.
    /// No snapper, or one without a diamond, gives 0.
    /// </summary>
    public static int CalcLightFormIndex(Snapper? snapper) =>
        (int?)snapper.OrNull()?.Get<Diamond>()?.m_DiamondSize ?? 0;

    public override void EnableLight(bool value, Rgba color, Snapper? snapper)
    {
        base.EnableLight(value, color, snapper);
        foreach (var (index, shape) in m_Types.Index())
        {
            shape.Enable(value && index == CalcLightFormIndex(snapper));
        }

        PassColor(color);
    }

    public void PassColor(Rgba color) => Array.ForEach(m_Types, shape => shape.SetColor(color));
}

/// <summary>One shape of the lighthouse's light, which fades in and out.</summary>
public class RovidavLighthouseEntity : AdvancedBehaviour_Old
{
    private const float FadePerSecond = 2;

    private Rgba m_Color;
    private float m_Alpha;
    private float m_AlphaDirection;
    private MeshView[]? _views;

    private MeshView[] Views => _views ??= GetAllBelow<MeshView>(includeInactive: true);

    public void Enable(bool e)
    {
        m_AlphaDirection = e ? 1 : -1;
        if (e)
        {
            // The meshes must be on before the fade in starts; fading out leaves them on until the
            // alpha reaches 0.
            Show(true);
        }
    }

    public void SetColor(Rgba color)
    {
        m_Color = color;
        PassColor();
    }

    public void PassColor()
    {
        foreach (var view in Views)
        {
            view.OwnMaterial.Colour = m_Color.WithAlpha(m_Alpha);
        }
    }

    public override void OnPhysicsStep()
    {
        if (m_AlphaDirection == 0)
        {
            return;
        }

        // At 2 per second a full fade takes half a second.
        m_Alpha += m_AlphaDirection * FadePerSecond * Clock.PhysicsDelta;
        // Close to either end the alpha snaps to it and the direction becomes 0, which ends the
        // work per step. A shape that is already dark and is disabled again drops below 0 and is
        // set back here.
        if (m_Alpha > 0.99f)
        {
            m_Alpha = 1;
            m_AlphaDirection = 0;
        }
        else if (m_Alpha < 0.01f)
        {
            m_Alpha = 0;
            m_AlphaDirection = 0;
            Show(false);
        }

        PassColor();
    }

    private void Show(bool shown)
    {
        foreach (var view in Views)
        {
            view.Enabled = shown;
        }
    }
}
