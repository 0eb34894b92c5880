/*
 * Maps each kind of pickup sound to the string key it goes by, so callers name a constant instead
 * of typing the key. The class holds no state and no logic. Every value is "P_" followed by the
 * constant's own name, so a new entry should keep to that pattern.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the sounds of picking a thing up, by what it is made of.</summary>
public static class PickSounds
{
    /// <summary>
    /// A const is copied into the calling code at compile time, so separately built assemblies must
    /// be rebuilt when a value changes.
    /// </summary>
    public const string Null = "P_Null";
    public const string Pick = "P_Pick";
    public const string Metal = "P_Metal";
    public const string Clothes = "P_Clothes";
    public const string Tesla = "P_Tesla";
    public const string Wood = "P_Wood";
    public const string Clay = "P_Clay";
    public const string Glass = "P_Glass";
    public const string Plastic = "P_Plastic";
    public const string Hay = "P_Hay";
    public const string Book = "P_Book";
    public const string Chain = "P_Chain";
    public const string Spray = "P_Spray";
    public const string Tool = "P_Tool";
    public const string Stone = "P_Stone";
    public const string Treasure = "P_Treasure";
    public const string Projectile = "P_Projectile";
    public const string Car = "P_Car";
    public const string Shaker = "P_Shaker";
    public const string Toy = "P_Toy";
    public const string DiamondBig1 = "P_DiamondBig1";
    public const string DiamondBig2 = "P_DiamondBig2";
    public const string DiamondBig3 = "P_DiamondBig3";
    public const string Diamond = "P_Diamond";
    public const string Ice = "P_Ice";
    public const string HeavyRock = "P_HeavyRock";
    public const string Gel = "P_Gel";
}
