namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>The frame of a piece of music (pace, metre and a chord to each bar), which keeps its parts together.</summary>
/// <param name="Step">Seconds to a step.</param>
/// <param name="Chords">One to a bar, such as "C Am F G".</param>
/// <param name="Key">Semitones by which the piece sounds higher than it is written.</param>
public sealed record Score(double Step, int StepsPerBar, string Chords, int Key = 0)
{
    private readonly string[] bars = Chords.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);

    public double Length => bars.Length * StepsPerBar * Step;

    /// <summary>A tune in the notation of <see cref="Tune"/>, which must fill every bar.</summary>
    public Recipe Melody(string notes, Instrument instrument)
    {
        if (CountBars(notes) != bars.Length)
        {
            throw new FormatException($"The melody \"{notes}\" does not have {bars.Length} bars.");
        }
        return Tune.Play(notes, Step, instrument, Key);
    }

    /// <summary>A figure repeated over the chords: 1, 3, 5 and 8 are notes of the bar's chord, and x is all of it.</summary>
    public Recipe Backing(string figure, Instrument instrument, int octave = 0)
    {
        var notes = Tune.Read(Throughout(figure), (sign, step) => ChordNotes(bars[step / StepsPerBar], sign));
        return Tune.Perform(notes, Step, instrument, Key + 12 * octave);
    }

    /// <summary>A rhythm repeated throughout: X is a strong stroke, x a light one.</summary>
    public Recipe Beat(string rhythm, Recipe stroke)
    {
        Recipe light = stroke * 0.5;
        return Recipe.Mix(
            Tune.Signs(Throughout(rhythm))
                .Index()
                .Where(sign => sign.Item != ".")
                .Select(sign => (sign.Item == "X" ? stroke : light, sign.Index * Step))
        );
    }

    /// <summary>The parts together in a small room, as a loop of exactly the score's length.</summary>
    public Recipe Loop(params IEnumerable<Recipe> parts) => Verses(Recipe.Series(0, parts));

    /// <summary>A loop that goes through the score once for each verse.</summary>
    public Recipe Verses(params Recipe[] verses) =>
        Recipe.Series(Length, verses).InRoom(1.1, 0.2).Looped(Length * verses.Length);

    private static int[] ChordNotes(string chord, string sign)
    {
        // Roots lie from the F below middle C to the E above it, so that the backing never leaps.
        int root = (Tune.PitchOf(chord) + 7) % 12 - 7;
        int third = root + (chord.EndsWith('m') ? 3 : 4);
        return sign switch
        {
            "1" => [root],
            "3" => [third],
            "5" => [root + 7],
            "8" => [root + 12],
            "x" => [root, third, root + 7],
            _ => throw new FormatException($"'{sign}' is not a note of a chord."),
        };
    }

    private string Throughout(string figure)
    {
        int count = CountBars(figure);
        return bars.Length % count == 0
            ? string.Concat(Enumerable.Repeat(figure, bars.Length / count))
            : throw new FormatException($"The figure \"{figure}\" does not go evenly into {bars.Length} bars.");
    }

    private int CountBars(string text)
    {
        string[] written = text.Split(
            ['|', '\n'],
            StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries
        );
        string? wrong = written.FirstOrDefault(bar => Tune.Signs(bar).Length != StepsPerBar);
        return wrong == null
            ? written.Length
            : throw new FormatException($"The bar \"{wrong}\" does not have {StepsPerBar} steps.");
    }
}
