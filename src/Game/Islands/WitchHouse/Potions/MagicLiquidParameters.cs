namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A potion's recipe, as indexes into the tables of magic animals. One without a type turns an animal back.</summary>
public class MagicLiquidParameters : LiquidParameters
{
    public const int NotSet = -1;

    public int Color = NotSet;
    public int Type = NotSet;
    public int Head = NotSet;
    public int Ears = NotSet;
    public int Wings = NotSet;
    public int Tail = NotSet;

    public override LiquidParameters GetCopy() => (LiquidParameters)MemberwiseClone();

    public override int GetLiquidType() => Type;

    public void Set(MagicIngradientType type, int value) =>
        _ = type switch
        {
            MagicIngradientType.Color => Color = value,
            MagicIngradientType.Type => Type = value,
            MagicIngradientType.Head => Head = value,
            MagicIngradientType.Ears => Ears = value,
            MagicIngradientType.Wings => Wings = value,
            MagicIngradientType.Tail => Tail = value,
            _ => NotSet,
        };
}
