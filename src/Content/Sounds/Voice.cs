using System.Collections.Concurrent;
using System.Globalization;
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>A character's way of babbling, laughing and munching without words.</summary>
/// <param name="Pitch">The speaking pitch in hertz.</param>
/// <param name="Throat">The timbre: 0.6 is a mouse, 0.75 a child, 1 a grown-up, 1.25 a giant.</param>
/// <param name="Breath">From 0 (clear) to 0.4 (husky).</param>
/// <param name="Pace">Above 1 is quicker.</param>
/// <param name="Growl">From 0 (smooth) to 1 (a dragon's rasp).</param>
internal sealed record Voice(
    double Pitch,
    double Throat = 0.85,
    double Breath = 0.06,
    double Pace = 1,
    double Growl = 0
)
{
    public const int ExpressionCount = 14;

    private const double SecondsPerShape = 0.075;
    private const double Gap = 0.02;
    private const double GrowlRate = 31;

    [ProcessWide]
    private static readonly ConcurrentDictionary<Voice, Recipe[][]> Known = [];

    public static Voice Girl => new(350, 0.72, Pace: 1.1);
    public static Voice Boy => new(295, 0.76, Pace: 1.1);
    public static Voice Baby => new(460, 0.64, Pace: 0.9);
    public static Voice Woman => new(235, 0.86);
    public static Voice Man => new(135, 1);
    public static Voice Granny => new(250, 0.88, Breath: 0.18, Pace: 0.85, Growl: 0.2);
    public static Voice Grandpa => new(125, 1.02, Breath: 0.18, Pace: 0.85, Growl: 0.25);
    public static Voice Dwarf => new(175, 0.9, Pace: 1.15, Growl: 0.2);
    public static Voice Giant => new(95, 1.2, Pace: 0.75);
    public static Voice Dragon => new(150, 1.1, Breath: 0.15, Pace: 0.9, Growl: 0.6);
    public static Voice Critter => new(600, 0.58, Pace: 1.35);

    /// <summary>The takes of each expression, in the order of their numbers; a silent expression has none.</summary>
    public Recipe[][] Recipes => Known.GetOrAdd(this, voice => voice.Perform());

    /// <summary>The clips for a character's parameters, by expression number, named "Voice_NUMBER_TAKE".</summary>
    public List<SoundClip>[] Clips() =>
        [
            .. Recipes.Select(
                (takes, expression) =>
                    takes
                        .Select(
                            (take, i) =>
                                SoundClip.FromRecipe(
                                    string.Create(CultureInfo.InvariantCulture, $"Voice_{expression}_{i}"),
                                    take
                                )
                        )
                        .ToList()
            ),
        ];

    /// <summary>
    /// Babbles syllables written as mouth shapes and semitones above the speaking pitch, such as "la:0 loo:5".
    /// Several pitches ("wao:0:7:2") make a glide, more shapes a longer syllable, and "." a pause.
    /// </summary>
    public Recipe Say(string syllables)
    {
        var parts = new List<(Recipe, double)>();
        double time = 0;
        foreach (string[] syllable in syllables.Split(' ').Select(text => text.Split(':')))
        {
            double seconds = (syllable[0].Length + 0.6) * SecondsPerShape / Pace;
            if (syllable[0] != ".")
            {
                parts.Add((Syllable(syllable[0], Intonation(syllable[1..]), seconds), time));
            }
            time += seconds + Gap;
        }
        return Recipe.Mix(parts);
    }

    /// <summary>Bursts of laughter that tumble down in pitch.</summary>
    public Recipe Giggle(int bursts, string vowel = "i") =>
        Recipe.Series(
            0.16 / Pace,
            Enumerable
                .Range(0, bursts)
                .Select(i =>
                    (Hiss(1400 / Throat, 0.05) * 0.2).Then(
                        Syllable(vowel, [Above(10 - i), Above(7 - i)], 0.1 / Pace),
                        -0.02
                    ) * (1 - 0.08 * i)
                )
        );

    private Recipe[][] Perform() =>
        [
            [], // Neutral
            [Say("mm:2:4 mmm:5:8"), Say("a:2 aaa:7:9:6"), Giggle(2, "e")], // Smile
            [Say("aaaaa:1:4:4"), Say("oaaaa:0:3:5")], // Open
            [Chewing("am:3:0"), Chewing("om:1:-1")], // Eat
            [Giggle(6, "a"), Giggle(7), Giggle(5, "o")], // Laugh
            [Say("wuaaaou:0:8:9:2"), Say("uoooooo:2:10:7")], // Wow
            [Grumble("mm:0:-2 . mmmm:1:-4"), Grumble("reeeu:1:2:-4")], // Mad
            [Gulp(Math.Sqrt(Pitch / 230)).Times(3, 0.32).Then(Say("aaaa:4:-1"), 0.12)], // Drink
            [
                Say("la:0 mi:3 lo:2 wa:5 mee:3:0"),
                Say("mo:2 le:4 . wi:5 la:2 luu:2:7"),
                Say("wa:4 li:2 ma:0 . lo:3 mii:5:2"),
            ], // Talk
            [Say("ia:3:5 aaaaaaa:7:10:10:6"), Say("wuu:4:9 uuuuuo:12:12:5")], // Warcry
            [Say("mmmmmmmm:0:6:5:-1"), Say("aaaaaam:7:5:0")], // Pleasure
            [], // Default, which stands for another expression
            [], // Mad, silently
            [Say("aaaaaaa:4:9:7:2") * 0.7 + Roar(1.1).After(0.15)], // Fire
        ];

    private Recipe Chewing(string bite) =>
        (Crackle(1700, 0.08, 110).Fading() * 0.8 + Say(bite)).Times(4, 0.3).Then(Say("mmm:2:5:1"), 0.05);

    private Recipe Grumble(string syllables) => (this with { Growl = Math.Max(Growl, 0.5) }).Say(syllables);

    private Recipe Syllable(string shapes, Glide hz, double seconds) =>
        Vowels(hz, shapes, seconds, Throat, Breath).Flutter(GrowlRate, Growl).Shaped([0.85, 1, 0.9, 0.6]);

    private Glide Intonation(string[] steps)
    {
        double[] pitches = [.. steps.Select(step => Above(int.Parse(step, CultureInfo.InvariantCulture)))];
        // A level pitch would be sung; speech rises into a syllable and falls away.
        return pitches is [double level] ? [level * 0.96, level * 1.02, level * 0.95] : [.. pitches];
    }

    private double Above(int semitones) => Pitch * Math.Pow(2, semitones / 12.0);
}
