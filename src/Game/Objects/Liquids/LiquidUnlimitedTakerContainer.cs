namespace Marrowvale.Game.Objects;

/// <summary>A container that takes any amount and never fills, such as a mouth.</summary>
public class LiquidUnlimitedTakerContainer : LiquidContainer
{
    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        if (delta >= 1 && IsColour(color))
        {
            m_LiquidColor = Rgba.Lerp(m_LiquidColor, color, (float)delta / PerUnit);
        }

        return delta;
    }

    public override int GetLiquidFillRate() => 0;
}
