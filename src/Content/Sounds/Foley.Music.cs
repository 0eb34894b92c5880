/*
 * Turns the engine's instruments into playable notes, drum hits and short flourishes. The tuned
 * methods take a pitch and a length and return a Recipe, so they can be passed by name as an
 * Instrument to Tune.Play, Score.Melody or Score.Backing; a changed signature would break the
 * tunes that name them. Plucked notes ring on past their written length, while pipe, reed and horn
 * stop a little short of it.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

// Instruments for tunes, the drum kit, and the little flourishes that stand for magic and success.
internal static partial class Foley
{
    // Wind and string players leave a breath between notes.
    private const double Legato = 0.94;

    /// <summary>
    /// The ring is twice the written length, held between 0.45 and 0.9: a note of 0.2 would give
    /// 0.4 and is raised to 0.45, and one of 0.6 would give 1.2 and is cut to 0.9.
    /// </summary>
    public static Recipe Mallet(double hz, double seconds) => Marimba(hz, Math.Clamp(seconds * 2, 0.45, 0.9));

    public static Recipe Tine(double hz, double seconds) => Chime(hz, Math.Clamp(seconds * 2, 0.9, 1.8));

    public static Recipe Glassy(double hz, double seconds) => Glass(hz, seconds + 0.5);

    public static Recipe Harp(double hz, double seconds) => Pluck(hz, seconds + 0.9, 0.25);

    public static Recipe Lute(double hz, double seconds) => Pluck(hz, seconds + 0.5, 0.55);

    public static Recipe Quill(double hz, double seconds) => Pluck(hz, seconds + 0.45, 0.95);

    public static Recipe Pizzicato(double hz, double seconds) => Pluck(hz, seconds + 0.2, 0.45);

    /// <summary>
    /// Legato shortens the note before it is shaped, so a written length of 0.5 sounds for 0.47 and
    /// the shape still runs to its end.
    /// </summary>
    public static Recipe Pipe(double hz, double seconds) => Flute(hz, seconds * Legato).Shaped([0.9, 1, 0.85, 0.65]);

    public static Recipe Squeezebox(double hz, double seconds) => Reed(hz, seconds * Legato).Shaped([1, 0.9, 0.7]);

    public static Recipe Brass(double hz, double seconds) => Horn(hz, seconds * Legato).Shaped([1, 0.8, 0.75, 0.6]);

    public static Recipe Strings(double hz, double seconds) => Bowed(hz, seconds).Shaped([0.6, 1, 0.9, 0.6]);

    /// <summary>
    /// Adds the second and third harmonics at a half and a quarter of the strength: 200 Hz brings
    /// 400 and 600 with it.
    /// </summary>
    public static Recipe Organ(double hz, double seconds) =>
        (Whistle(hz, seconds) + Whistle(hz * 2, seconds) * 0.5 + Whistle(hz * 3, seconds) * 0.25).Shaped([1, 0.7, 0.5]);

    public static Recipe Kick(double hz) => Drum(hz, 0.24) + Click(hz * 4) * 0.2;

    public static Recipe Snare(double hz) => Drum(hz, 0.13) + Puff(hz * 10, 0.18, 0.6) * 0.8;

    public static Recipe Cymbal(double ring) => Puff(3000, ring, 1.2).Fading() + Metal(1370, ring) * 0.35;

    public static Recipe SleighBells() => Metal(2300, 0.16).Scattered(0.07, 70, 0.15) * 0.6 + Shake() * 0.3;

    /// <summary>A few notes, in the notation of <see cref="Tune"/>.</summary>
    public static Recipe Phrase(string notes, double step, Instrument instrument) => Tune.Play(notes, step, instrument);

    /// <summary>
    /// The lambda drops the written length, so a bell rings for 0.55 whatever the step. At the
    /// default step of 0.055 that is ten steps, and the notes blur into one another.
    /// </summary>
    public static Recipe Sparkle(string notes, double step = 0.055) =>
        Tune.Play(notes, step, (hz, _) => Chime(hz, 0.55)).InRoom(0.5, 0.35) * 0.7;

    /// <summary>
    /// Both strings are sixteen steps long, 1.76 seconds at 0.11. Keep them equal, or the quieter
    /// second voice drifts away from the first.
    /// </summary>
    public static Recipe Fanfare() =>
        (Phrase("GGGc--e-ceg-----", 0.11, Brass) + Phrase("EEEG--c-Gce-----", 0.11, Brass) * 0.6).InRoom();

    /// <summary>Tiny bells at random, on notes that cannot clash.</summary>
    public static Recipe Twinkling(double seconds, double perSecond) =>
        Recipe.Mix(
            new[] { 24, 26, 28, 31, 33 }.Select(
                (note, i) => (Chime(Tune.Hz(note), 0.6).Scattered(seconds, perSecond / 5, 0), i * 3 % 5 / perSecond)
            )
        ) * 0.6;

    /// <summary>The hum of magic at work.</summary>
    public static Recipe Shimmer(double seconds, double pitch = 1) =>
        Whistle(262 * pitch, seconds, 0.006).Flutter(1, 0.5) * 0.4
        + Whistle(392 * pitch, seconds, 0.006).Flutter(1.5, 0.6) * 0.3
        + Twinkling(seconds, 7).InRoom(0.8, 0.5);
}
