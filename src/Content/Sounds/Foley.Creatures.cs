/*
 * Voices creatures by layering and chaining the engine's noise, whistle, creak and vowel
 * instruments into a Recipe. A pitch parameter scales frequencies and leaves lengths alone, so a
 * smaller creature sounds higher but not quicker. The methods keep no state, and callers can go on
 * combining what they return.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

// Mouths, beaks and wings. A pitch of 1 is the usual size of the creature.
internal static partial class Foley
{
    public static Recipe Wings(double seconds, Glide beatsPerSecond) =>
        Hiss(480, seconds, 0.9).Flutter(beatsPerSecond, 1).Flutter(beatsPerSecond, 0.8) * 1.6;

    /// <summary>
    /// Fading belongs to the crackle alone and 0.6 to the vowels alone, because calls bind before *
    /// and * before +.
    /// </summary>
    public static Recipe Munch(double pitch) =>
        Crackle(1500 * pitch, 0.08, 110).Fading() + Vowels([210 * pitch, 170 * pitch], "aom", 0.17, 1) * 0.6;

    public static Recipe Gulp(double pitch) =>
        Whistle([330 * pitch, 190 * pitch], 0.07).Then(Bubble(260 * pitch, 0.12), -0.02);

    /// <summary>
    /// The brackets let one swell cover both layers, which share the length of 1.2. Pitch leaves
    /// the creak's 26 to 38 as it is.
    /// </summary>
    public static Recipe SnoreIn(double pitch) =>
        (Creak([26, 38], 1.2, 280 * pitch) + Hiss([450 * pitch, 800 * pitch], 1.2, 2) * 0.5).Shaped([0.1, 0.8, 1, 0.3]);

    public static Recipe SnoreOut(double pitch) =>
        (Hiss([1000 * pitch, 500 * pitch], 1.2, 2) + Whistle([950 * pitch, 560 * pitch], 1.2) * 0.4).Shaped([
            0.4,
            1,
            0.5,
            0,
        ]);

    public static Recipe BabyTalk(Glide firstPitch, string first, Glide secondPitch, string second) =>
        Vowels(firstPitch, first, 0.16, 0.65).Then(Vowels(secondPitch, second, 0.28, 0.65), 0.06);

    public static Recipe Applause(double seconds) =>
        Puff(1300, 0.04, 1.5).Scattered(seconds, 55).Shaped([0.5, 1, 0.8, 0]);

    public static Recipe Cluck(double pitch) =>
        Vowels([380 * pitch, 520 * pitch, 360 * pitch], "woa", 0.1, 0.65).Flutter(55, 0.4);

    public static Recipe Cheep(double pitch = 1) => Whistle([1900 * pitch, 2700 * pitch, 2250 * pitch], 0.09);

    public static Recipe Croak() => Creak([55, 75], 0.14, 520).Then(Creak([80, 110, 70], 0.2, 700), 0.04);

    public static Recipe Meow(double pitch) =>
        Vowels([520 * pitch, 720 * pitch, 640 * pitch, 470 * pitch], "miaau", 0.55, 0.62);

    public static Recipe Moo() => Vowels([115, 150, 145, 110], "mmuoou", 1.1, 1.15);

    /// <summary>
    /// Shaped comes after Times, so it runs over the whole group and later cries are softer. Starts
    /// lie 0.36 apart and a cry lasts 0.3, which leaves 0.06 of silence between them.
    /// </summary>
    public static Recipe Gull() => Vowels([900, 1250, 1050, 820], "iea", 0.3, 0.6).Times(3, 0.36).Shaped([1, 0.8, 0.5]);

    public static Recipe Hoot() => Flute([390, 370], 0.22).Then(Flute([380, 400, 340], 0.55), 0.14);

    public static Recipe Cricket() => Whistle(3000, 0.13).Flutter(38, 1).Times(4, 0.27);
}
