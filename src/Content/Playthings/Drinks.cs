/*
 * Gives the liquid colours that vessels, the tap and the keg are filled with; each property calls
 * Rgba.Hex again on every read, so no value is stored here.
 */
namespace Marrowvale.Content.Playthings;

/// <summary>The colours of what vessels are filled with.</summary>
internal static class Drinks
{
    public static Rgba Water => Rgba.Hex("#6fcdfa");
    public static Rgba Milk => Rgba.Hex("#fffdf5");
    public static Rgba OrangeJuice => Rgba.Hex("#ffa63c");
    public static Rgba Lemonade => Rgba.Hex("#ffe45c");
    public static Rgba BerryJuice => Rgba.Hex("#ff5470");
    public static Rgba GrapeJuice => Rgba.Hex("#b06ee0");
    public static Rgba MintTea => Rgba.Hex("#7fe08a");
    public static Rgba Cocoa => Rgba.Hex("#d9a074");
}
