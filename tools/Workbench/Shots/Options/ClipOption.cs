/*
 * Shows chosen clips frame by frame. Moments parses the option, ClipsOf picks the clips, Places
 * spreads frames over each one, and Show poses a player for one frame at a time. Show is lazy: a
 * pose lasts only until the caller asks for the next label, so the picture must be taken in
 * between.
 */
namespace Marrowvale.Workbench.Shots.Options;

/// <summary>"--clip Open" or "--clip Open:4": frames of the target's clips, from the first to the last.</summary>
internal sealed class ClipOption : IShotOption
{
    private const int UsualFrames = 6;

    private readonly Option<string> _clip = new("--clip")
    {
        Description = "Show frames of clips: names with commas between them, or \"all\"; add :N for N frames of each.",
    };

    public Option Option => _clip;

    public IEnumerable<string> Moments(Staging staging, ParseResult line)
    {
        var words = line.GetRequiredValue(_clip).Split(':');
        var frames = UsualFrames;
        // "Open:4" splits into the name and 4, while "Open" alone keeps the usual six. Zero,
        // negative numbers and anything that is not a whole number are refused.
        if (words.Length > 1 && (!int.TryParse(words[1], out frames) || frames < 1))
        {
            throw new WorkbenchException("--clip takes a number of frames after the colon.");
        }
        var moments = ClipsOf(staging, words[0].Split(','))
            .SelectMany(entry => Places(entry.Clip, frames).Select(at => (entry.Player, entry.Clip, At: at)))
            .ToList();

        // A first pass finds the room that all the frames need.
        foreach (var _ in Show(moments))
        {
            staging.Widen();
        }
        // This method is no iterator, so parsing, checks and widening are done once it returns;
        // only this second walk over the frames is lazy.
        return Show(moments);
    }

    private static IEnumerable<string> Show(List<(MotionPlayer Player, MotionClip Clip, float At)> moments)
    {
        // Shown after each frame, so that the player has left the frame's clip before the next
        // moment, which may belong to another player.
        var nothing = new MotionClip("Rest");
        foreach (var (player, clip, at) in moments)
        {
            player.ShowFrame(clip, at);
            // A place is a fraction of the clip, so 0.5 in a clip of 1.5 seconds is labelled "0.75
            // s", with a point in any culture.
            yield return FormattableString.Invariant($"{clip.Name} {at * clip.Length:0.##} s");
            player.ShowFrame(nothing, 0);
        }
    }

    /// <summary>
    /// Gives fractions from 0 to 1. Four frames fall at 0, 1/3, 2/3 and 1, but in a loop at 0,
    /// 0.25, 0.5 and 0.75. A single frame, or a clip without length, is shown at its middle, which
    /// also avoids dividing by zero steps.
    /// </summary>
    private static IEnumerable<float> Places(MotionClip clip, int frames)
    {
        // The last frame of a loop is its first again.
        var steps = clip.End == ClipEnd.Loop ? frames : frames - 1;
        return clip.Length == 0 || frames == 1 ? [0.5f] : Enumerable.Range(0, frames).Select(i => (float)i / steps);
    }

    private static List<(MotionPlayer Player, MotionClip Clip)> ClipsOf(Staging staging, string[] names)
    {
        var players = staging.Subject?.GetAllBelow<MotionPlayer>() ?? Stage.FindAll<MotionPlayer>();
        var all = players.SelectMany(player => player.AllClips.Select(clip => (Player: player, Clip: clip))).ToList();
        var chosen = all.FindAll(entry => names is ["all"] || names.Contains(entry.Clip.Name));
        // With "all", a target without clips gives an empty list instead of an error, and
        // ShotCommand then takes one plain picture.
        if (chosen.Count == 0 && names is not ["all"])
        {
            var known = string.Join(", ", all.Select(entry => entry.Clip.Name).Distinct());
            throw new WorkbenchException($"There is no such clip. The target has: {known}");
        }
        foreach (var (player, clip) in chosen)
        {
            // Paths that lead nowhere are only reported on the error stream; the frames are still
            // shown.
            foreach (var path in clip.PathsMissingFrom(player.Node))
            {
                Console.Error.WriteLine(
                    $"The clip {clip.Name} finds nothing to drive at \"{path}\" below {player.Node}."
                );
            }
        }
        return chosen;
    }
}
