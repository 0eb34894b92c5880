namespace Marrowvale.Game.Objects;

/// <summary>A container that never runs dry, such as a barrel or a spring.</summary>
public class LiquidUnlimitedGiveContainer : LiquidUnlimitedTakerContainer
{
    public override int GetLiquidFillRate() => Full;
}
