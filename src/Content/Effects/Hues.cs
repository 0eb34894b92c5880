/*
 * Holds the palette that the effect recipes and the ready-made emitters draw on, so a change to
 * one colour here shows in all the effects that use it. The values are parsed from hex text at
 * each read.
 */
namespace Marrowvale.Content.Effects;

/// <summary>The colours of effects: a little lighter than those of things, since they pass in front of them.</summary>
internal static class Hues
{
    public static Rgba Cream => Rgba.Hex("#fffaf0");
    public static Rgba Gold => Rgba.Hex("#ffd84f");
    public static Rgba Lemon => Rgba.Hex("#fff3a3");
    public static Rgba Orange => Rgba.Hex("#ffa040");
    public static Rgba Red => Rgba.Hex("#ff6557");
    public static Rgba Pink => Rgba.Hex("#ff9fc6");
    public static Rgba Violet => Rgba.Hex("#b394ff");
    public static Rgba Blue => Rgba.Hex("#5cb8f5");
    public static Rgba Water => Rgba.Hex("#8fdcff");
    public static Rgba Ice => Rgba.Hex("#d6f4ff");
    public static Rgba Teal => Rgba.Hex("#5fe0d2");
    public static Rgba Green => Rgba.Hex("#7fd765");
    public static Rgba Lime => Rgba.Hex("#bfe86c");
    public static Rgba Stone => Rgba.Hex("#a99fb2");
    public static Rgba Dust => Rgba.Hex("#e6d9cc");
    public static Rgba Sand => Rgba.Hex("#e9bf72");
    public static Rgba Soil => Rgba.Hex("#a9785a");
    public static Rgba Clay => Rgba.Hex("#e8895c");
    public static Rgba Soot => Rgba.Hex("#6f6280");

    /// <summary>
    /// Each read makes a new array, so a caller that changes its copy does not affect the next one.
    /// </summary>
    public static Rgba[] Party => [Red, Gold, Green, Blue, Violet, Pink];
    /// <summary>
    /// The default of Drifting; the third, darker green has no name because it is used nowhere else
    /// here.
    /// </summary>
    public static Rgba[] Foliage => [Green, Lime, Rgba.Hex("#5cb356")];
}
