/*
 * Runs the world from one listed second to the next and yields a label at each. As a lazy iterator
 * it leaves the world standing while the caller takes the picture, and it reports a bad entry only
 * on reaching it.
 */
using System.Globalization;

namespace Marrowvale.Workbench.Shots.Options;

/// <summary>"--at 0,0.5,1": a picture at each of some moments, while the world runs on.</summary>
internal sealed class TimesOption : IShotOption
{
    private readonly Option<string> _times = new("--at")
    {
        Description = "Let the world run, and take a picture after each of these seconds, such as 0,0.5,1.",
    };

    public Option Option => _times;

    public IEnumerable<string> Moments(Staging staging, ParseResult line)
    {
        var now = 0f;
        foreach (var text in line.GetRequiredValue(_times).Split(','))
        {
            if (!float.TryParse(text, CultureInfo.InvariantCulture, out var time) || time < now)
            {
                throw new WorkbenchException("--at takes seconds in rising order, with commas between them.");
            }
            // The seconds count from the first moment, not from the previous one, so only the
            // difference is run: 0,0.5,1 runs 0, 0.5 and 0.5.
            staging.World.Run(time - now);
            now = time;
            yield return $"{text} s";
        }
    }
}
