namespace Marrowvale.Content.Widgets;

/// <summary>The colours that buttons and tiles come in.</summary>
public enum Tone
{
    Orange,
    Red,
    Yellow,
    Green,
    Teal,
    Blue,
    Violet,
    Wood,
    Cream,
}

/// <summary>The colours that all screens share.</summary>
public static class Palette
{
    public static Rgba Ink { get; } = Rgba.Hex("#3b2f4a");
    public static Rgba Cream { get; } = Rgba.Hex("#fffaf0");
    public static Rgba Orange { get; } = Rgba.Hex("#f79a3e");
    public static Rgba Red { get; } = Rgba.Hex("#ea5a4f");
    public static Rgba Yellow { get; } = Rgba.Hex("#ffd45e");
    public static Rgba Green { get; } = Rgba.Hex("#6cbf59");
    public static Rgba Teal { get; } = Rgba.Hex("#45b8b5");
    public static Rgba Blue { get; } = Rgba.Hex("#4a9cc4");
    public static Rgba Violet { get; } = Rgba.Hex("#8f7bd1");
    public static Rgba Wood { get; } = Rgba.Hex("#a9785a");

    /// <summary>Dividers and empty places on a card.</summary>
    public static Rgba Sand { get; } = Rgba.Hex("#ecd9b6");

    /// <summary>Text of lesser weight. Like the two after it, it is dark enough to read on cream.</summary>
    public static Rgba SoftInk { get; } = Rgba.Hex("#6f6280");
    public static Rgba ErrorInk { get; } = Rgba.Hex("#b5323a");
    public static Rgba LinkInk { get; } = Rgba.Hex("#24688f");

    /// <summary>The shade that dims the screen behind a dialog.</summary>
    public static Rgba Shade => Ink.WithAlpha(0.6f);

    public static Rgba Of(Tone tone) =>
        tone switch
        {
            Tone.Orange => Orange,
            Tone.Red => Red,
            Tone.Yellow => Yellow,
            Tone.Green => Green,
            Tone.Teal => Teal,
            Tone.Blue => Blue,
            Tone.Violet => Violet,
            Tone.Wood => Wood,
            _ => Cream,
        };

    /// <summary>The colour in which words can be read on a pill or a tile.</summary>
    public static Rgba TextOn(Tone tone) =>
        tone is Tone.Red or Tone.Blue or Tone.Violet or Tone.Wood ? Rgba.White : Ink;

    /// <summary>The colour of the pictogram on a round button.</summary>
    public static Rgba IconOn(Tone tone) => tone is Tone.Yellow or Tone.Cream ? Rgba.Hex("#7a503b") : Rgba.White;
}
