using System.Text.RegularExpressions;

namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>Plays one note: its pitch in hertz, and the seconds for which it is held.</summary>
public delegate Recipe Instrument(double hz, double seconds);

/// <summary>
/// Reads tunes written one sign to a step: C to B from middle C up and c to b an octave higher, followed by # (sharp),
/// ' (octave up) or , (octave down); "-" holds a note, "." rests, and blanks and bar lines are for the eye.
/// </summary>
public static partial class Tune
{
    private const double MiddleC = 261.6256;

    /// <summary>A pitch given in semitones above middle C.</summary>
    public static double Hz(int semitones) => MiddleC * Math.Pow(2, semitones / 12.0);

    /// <summary>Plays notes at so many seconds a step, shifted by some semitones.</summary>
    public static Recipe Play(string notes, double step, Instrument instrument, int shift = 0) =>
        Perform(Read(notes), step, instrument, shift);

    internal static Recipe Perform(IEnumerable<Note> notes, double step, Instrument instrument, int shift) =>
        Recipe.Mix(
            notes
                .GroupBy(note => (note.Pitch, note.Steps))
                .SelectMany(alike =>
                {
                    Recipe sound = instrument(Hz(alike.Key.Pitch + shift), alike.Key.Steps * step);
                    return alike.Select(note => (sound, note.Start * step));
                })
        );

    internal static List<Note> Read(string notes) => Read(notes, (sign, _) => [PitchOf(sign)]);

    /// <summary>Reads signs, holds and rests; the caller says which pitches a sign stands for at a step.</summary>
    internal static List<Note> Read(string text, Func<string, int, int[]> pitchesOf)
    {
        var notes = new List<Note>();
        string[] signs = Signs(text);
        for (int start = 0; start < signs.Length; start++)
        {
            if (signs[start] is not ("-" or "."))
            {
                int steps = 1 + signs.Skip(start + 1).TakeWhile(sign => sign == "-").Count();
                notes.AddRange(pitchesOf(signs[start], start).Select(pitch => new Note(pitch, start, steps)));
            }
        }
        return notes;
    }

    internal static string[] Signs(string text) => [.. Sign().Matches(text).Select(match => match.Value)];

    internal static int PitchOf(string sign)
    {
        int pitch = "C D EF G A Bc d ef g a b".IndexOf(sign[0]);
        if (pitch < 0)
        {
            throw new FormatException($"'{sign}' is not a note.");
        }
        return pitch + sign.Count('#') + 12 * (sign.Count('\'') - sign.Count(','));
    }

    [GeneratedRegex(@"[^\s|][#',]*")]
    private static partial Regex Sign();

    internal readonly record struct Note(int Pitch, int Start, int Steps);
}
