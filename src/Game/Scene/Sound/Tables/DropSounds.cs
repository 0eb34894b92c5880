/*
 * Lists the strings, each "D_" plus the member's name, that callers hand to SoundManager for the
 * sound of a thing being put down. Nothing here maps a material to its sound: the component or its
 * content must choose the constant.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the sounds of putting a thing down, by what it is made of.</summary>
public static class DropSounds
{
    /// <summary>
    /// Not the name that SoundManager skips: that is "P_Null", so "D_Null" goes through CreateAudio
    /// like Metal or Wood.
    /// </summary>
    public const string Null = "D_Null";
    public const string Drop = "D_Drop";
    public const string Metal = "D_Metal";
    public const string Clothes = "D_Clothes";
    public const string Tesla = "D_Tesla";
    public const string Wood = "D_Wood";
    public const string Clay = "D_Clay";
    public const string Glass = "D_Glass";
    public const string Plastic = "D_Plastic";
    public const string Hay = "D_Hay";
    public const string Book = "D_Book";
    public const string Chain = "D_Chain";
    public const string Keptuve = "D_Keptuve";
    public const string Stone = "D_Stone";
    public const string Treasure = "D_Treasure";
    public const string Projectile = "D_Projectile";
    public const string Shaker = "D_Shaker";
    public const string Toy = "D_Toy";
    public const string Ball = "D_Ball";
    public const string BabyBed = "D_BabyBed";
    public const string Diamond = "D_Diamond";
    public const string Ice = "D_Ice";
    public const string IceBox = "D_IceBox";
    public const string HeavyRock = "D_HeavyRock";
    public const string Gel = "D_Gel";
}
