/*
 * Holds the string keys of the band's sounds, with no state or logic. The Loop constants, one for
 * each part, map to keys that start with "RB_Music", while the strokes are numbered variants of
 * one instrument.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the band's tunes and of its single strokes.</summary>
public static class RockBand
{
    /// <summary>
    /// Here the constant and its key differ: "Loop" in the name stands against "Music" in the
    /// value, so neither can be worked out from the other by adding "RB_".
    /// </summary>
    public const string LoopBass = "RB_MusicBass";
    public const string LoopBongos = "RB_MusicBongos";
    public const string LoopDrums = "RB_MusicDrums";
    public const string LoopGuitar1 = "RB_MusicGuitar1";
    public const string LoopGuitar2 = "RB_MusicGuitar2";
    public const string LoopKeys = "RB_MusicKeys";
    /// <summary>
    /// The key has a plural "Keys" where the constant has "Key".
    /// </summary>
    public const string Key1 = "RB_Keys1";
    public const string Key2 = "RB_Keys2";
    public const string Key3 = "RB_Keys3";
    public const string Kick1 = "RB_Kick1";
    public const string Kick2 = "RB_Kick2";
    public const string Ride1 = "RB_Ride1";
    public const string Ride2 = "RB_Ride2";
    public const string Snare1 = "RB_Snare1";
    public const string Snare2 = "RB_Snare2";
    public const string Snare3 = "RB_Snare3";
    public const string Bongo1_1 = "RB_Bongo1_1";
    public const string Bongo1_2 = "RB_Bongo1_2";
    public const string Bongo2_1 = "RB_Bongo2_1";
    public const string Bongo2_2 = "RB_Bongo2_2";
    public const string Bongo3_1 = "RB_Bongo3_1";
    public const string Bongo3_2 = "RB_Bongo3_2";
    public const string Tam_1 = "RB_Tam_1";
    public const string Tam_2 = "RB_Tam_2";
}
