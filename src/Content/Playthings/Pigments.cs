/*
 * Holds the paint colours and decides which food yields which. Food's Raw calls WithPigment on
 * everything it builds; that looks up the picture's name in Of and adds a PaintColorValue only if
 * a colour comes back.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Playthings;

/// <summary>The colours of paint, and which food the garden's mill grinds into each.</summary>
internal static class Pigments
{
    public static Rgba Red => Rgba.Hex("#e6003c");
    public static Rgba Orange => Rgba.Hex("#ff9630");
    public static Rgba Yellow => Rgba.Hex("#f5e61e");
    public static Rgba Green => Rgba.Hex("#5cc850");
    public static Rgba Blue => Rgba.Hex("#00aadc");
    public static Rgba Violet => Rgba.Hex("#a064dc");
    public static Rgba Pink => Rgba.Hex("#ff82b9");

    /// <summary>
    /// Builds a new array on each read, so changing a returned one does not affect later readers.
    /// </summary>
    public static Rgba[] All => [Red, Orange, Yellow, Green, Blue, Violet, Pink];

    /// <summary>Lets the mill take a food that has a colour to give.</summary>
    public static Toy WithPigment(this Toy food) =>
        Of(food.Art.Name) is { } colour
            ? food.With(it => it.Add(() => new PaintColorValue { m_PaintColor = colour }))
            : food;

    /// <summary>
    /// Matches picture names exactly, so an entry must follow a renamed food. Potato, for example,
    /// is not listed, gets null and is returned without a paint value.
    /// </summary>
    private static Rgba? Of(string food) =>
        food switch
        {
            "Apple" or "Cherries" or "Strawberry" or "Tomato" or "Chilli" => Red,
            "Orange" or "Peach" or "Carrot" or "Pumpkin" => Orange,
            "Lemon" or "Banana" or "Pineapple" or "Corn" => Yellow,
            "Pear" or "Cucumber" or "Peas" or "Lettuce" or "Broccoli" or "Clover" => Green,
            "Blueberries" => Blue,
            "Grapes" or "Plum" or "Aubergine" => Violet,
            "Radish" or "Watermelon" => Pink,
            _ => null,
        };
}
