/*
 * Maps the names of the stage's sounds to recipes of two kinds: whole loops, read from BandTunes
 * once while the table is built, and single notes and hits made here.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of the band's stage.</summary>
[ProcessWide]
internal static class RockBandRecipes
{
    /// <summary>
    /// Read as hertz, the bongos climb through C, D, E, G, A and C (262 to 523), and the Tam
    /// entries sit an octave below E and C: 330 / 2 = 165 and 262 / 2 = 131. Retuning one alone
    /// takes it off that scale.
    /// </summary>
    public static readonly Dictionary<string, Recipe> All = new()
    {
        [RockBand.LoopBass] = BandTunes.Bass,
        [RockBand.LoopBongos] = BandTunes.Bongos,
        [RockBand.LoopDrums] = BandTunes.Drums,
        [RockBand.LoopGuitar1] = BandTunes.RhythmGuitar,
        [RockBand.LoopGuitar2] = BandTunes.LeadGuitar,
        [RockBand.LoopKeys] = BandTunes.Keys,
        [RockBand.Key1] = Phrase("c--", 0.15, Organ),
        [RockBand.Key2] = Phrase("e--", 0.15, Organ),
        [RockBand.Key3] = Phrase("g--", 0.15, Organ),
        [RockBand.Kick1] = Kick(85),
        [RockBand.Kick2] = Kick(100),
        [RockBand.Ride1] = Cymbal(0.9),
        [RockBand.Ride2] = Cymbal(1.2).Pitched(0.85),
        [RockBand.Snare1] = Snare(200),
        [RockBand.Snare2] = Snare(225),
        [RockBand.Snare3] = Snare(180),
        [RockBand.Bongo1_1] = Drum(262, 0.2),
        [RockBand.Bongo1_2] = Drum(294, 0.14),
        [RockBand.Bongo2_1] = Drum(330, 0.2),
        [RockBand.Bongo2_2] = Drum(392, 0.14),
        [RockBand.Bongo3_1] = Drum(440, 0.18),
        [RockBand.Bongo3_2] = Drum(523, 0.13),
        [RockBand.Tam_1] = Drum(165, 0.45),
        [RockBand.Tam_2] = Drum(131, 0.55),
    };
}
