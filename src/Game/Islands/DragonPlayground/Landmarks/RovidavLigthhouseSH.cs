using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The lighthouse's lamp, whose light has the colour of its diamond and a shape by its size.</summary>
public class RovidavLigthhouseSH : LampSH
{
    /// <summary>One for each size of diamond, smallest first.</summary>
    public RovidavLighthouseEntity[] m_Types = [];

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
