/*
 * Names the panels that recipes are shown on, as a template and layout that Recipe.Ask sends
 * along. Panels compare by value, so two calls of Buttons(1) count as one panel when
 * QuestionSamples removes duplicates or looks for recipes.
 */
namespace Marrowvale.Services.Questions;

/// <summary>An answer template and one of its layouts, by the identifiers that the game knows them by.</summary>
public sealed record Panel(string Template, string Layout = "Type1")
{
    internal static readonly Panel Row = new("2-4RowTemplate");
    internal static readonly Panel Column = new("2-4ColumnTemplate");
    internal static readonly Panel NumberGrid = new("4_Button_Grid");
    internal static readonly Panel PictureGrid = new("4_Button_Grid", "Type2");
    internal static readonly Panel TenButtons = new("5-10ButtonGrid");
    internal static readonly Panel Cards = new("TapCard");
    internal static readonly Panel ColourSome = new("Color_1C");
    internal static readonly Panel ColourRight = new("Color_3C");
    internal static readonly Panel Clock = new("Clock");
    internal static readonly Panel MatchLine = new("MatchLine");
    /// <summary>
    /// Shares its template with Decreasing, so only the layout tells the two sorting directions
    /// apart.
    /// </summary>
    internal static readonly Panel Increasing = new("DragDrop1", "increase");
    internal static readonly Panel Decreasing = new("DragDrop1", "decrease");

    /// <summary>
    /// Makes a new but equal record at each call; Buttons(2) is "ButtonTap/Type2".
    /// </summary>
    internal static Panel Buttons(int layout) => new("ButtonTap", Invariant($"Type{layout}"));

    internal static Panel Slider(int layout) => new("SliderTemplate", Invariant($"Type{layout}"));

    internal static Panel Signs(int layout) => new("SBS", Invariant($"Type{layout}"));

    internal static Panel Drag(int type) => new(Invariant($"DragDrop{type}"));

    internal static Panel Keypad(int type) => new(Invariant($"Keypad{type}"));

    /// <summary>
    /// Replaces the record's own text, and QuestionSamples sorts its panels by it.
    /// </summary>
    public override string ToString() => $"{Template}/{Layout}";
}
