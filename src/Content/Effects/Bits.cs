/*
 * Gives each picture on the sheet of particles a name in code, so that an effect can ask for
 * Bits.Puff without spelling a string. Each property passes its own lower-case name to Named,
 * which looks it up on the sheet "Effects/Bits". No sprite is stored here, so each read is a new
 * lookup.
 */
namespace Marrowvale.Content.Effects;

/// <summary>The small white pictures that particles are made of. A particle's colour tints them.</summary>
internal static class Bits
{
    /// <summary>
    /// To add a picture, draw it on the sheet and add a property here with the same name in lower
    /// case.
    /// </summary>
    public static Sprite Star => Named("star");
    public static Sprite Sparkle => Named("sparkle");
    public static Sprite Dot => Named("dot");
    public static Sprite Glow => Named("glow");
    public static Sprite Ring => Named("ring");
    public static Sprite Ripple => Named("ripple");
    public static Sprite Rays => Named("rays");
    public static Sprite Swirl => Named("swirl");
    public static Sprite Drop => Named("drop");
    public static Sprite Bubble => Named("bubble");
    public static Sprite Puff => Named("puff");
    public static Sprite Billow => Named("billow");
    public static Sprite Rock => Named("rock");
    public static Sprite Chip => Named("chip");
    public static Sprite Crumb => Named("crumb");
    public static Sprite Gem => Named("gem");
    public static Sprite Icicle => Named("icicle");
    public static Sprite Coin => Named("coin");
    public static Sprite Leaf => Named("leaf");
    public static Sprite Petal => Named("petal");
    public static Sprite Blade => Named("blade");
    public static Sprite Heart => Named("heart");
    public static Sprite Note => Named("note");
    public static Sprite Notes => Named("notes");
    public static Sprite Confetti => Named("confetti");
    public static Sprite Streamer => Named("streamer");
    public static Sprite Scrap => Named("scrap");
    public static Sprite Shell => Named("shell");
    public static Sprite Splat => Named("splat");
    /// <summary>
    /// Not the same as Sparkle, which the dragon's emitters called "Sparks" use.
    /// </summary>
    public static Sprite Spark => Named("spark");
    public static Sprite Flame => Named("flame");
    public static Sprite Snowflake => Named("snowflake");
    public static Sprite Arrow => Named("arrow");
    public static Sprite Bat => Named("bat");
    public static Sprite Snore => Named("snore");

    /// <summary>
    /// The name must be that of a part on the sheet, letter for letter: Star asks for "star".
    /// </summary>
    private static Sprite Named(string name) => Art.Sheet("Effects/Bits")[name].Sprite;
}
