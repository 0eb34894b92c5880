using System.Text.Json;

namespace Marrowvale.Content.Widgets;

/// <summary>The pictures behind whole screens.</summary>
public enum Backdrop
{
    Sea,
    Meadow,
    Night,

    /// <summary>A quiet room, for the grown-ups' screens.</summary>
    Study,
}

/// <summary>The sprites that widgets are made of, for screens that swap them or build something of their own.</summary>
public static class WidgetArt
{
    public static Sprite Card => Part("card");

    /// <summary>A hollow in a card: a slot to drop into, the ground of a list.</summary>
    public static Sprite Well => Part("well");
    public static Sprite Field => Part("field");
    public static Sprite Bubble => Part("bubble");
    public static Sprite BubbleTail => Part("bubble-tail");
    public static Sprite Ribbon => Part("ribbon");
    public static Sprite Track => Part("track");
    public static Sprite FullStar => Part("star-full");
    public static Sprite EmptyStar => Part("star-empty");
    public static Sprite Coin => Part("coin");
    public static Sprite Spinner => Part("spinner");

    /// <summary>A rounded rectangle. Like all that follow it is white, to be tinted.</summary>
    public static Sprite Panel => Part("panel");
    public static Sprite Frame => Part("frame");
    public static Sprite Capsule => Part("capsule");
    public static Sprite Bar => Part("bar");
    public static Sprite Dot => Part("dot");
    public static Sprite Ring => Part("ring");
    public static Sprite Sparkle => Part("sparkle");

    public static Sprite Round(Tone tone) => Part($"round-{NameOf(tone)}");

    public static Sprite Pill(Tone tone) => Part($"pill-{NameOf(tone)}");

    public static Sprite Tile(Tone tone) => Part($"tile-{NameOf(tone)}");

    public static Sprite Of(Icon icon) => Art.Sheet("Widgets/Icons")[NameOf(icon)].Sprite;

    public static Sprite Of(Backdrop backdrop) => Art.Sheet("Widgets/Backdrops")[NameOf(backdrop)].Sprite;

    private static Sprite Part(string name) => Art.Sheet("Widgets/Controls")[name].Sprite;

    private static string NameOf(Enum value) => JsonNamingPolicy.CamelCase.ConvertName(value.ToString());
}
