/*
 * Turns targets into one PNG file. Run separates the target words from the file name and keeps the
 * options that were given; Shoot opens a target and returns its pictures. Options take part in two
 * ways: Moments leads the staging through states, and Decorate draws over each picture. One
 * picture is written as it is, while several are laid out by ContactSheet.
 */
namespace Marrowvale.Workbench.Shots;

/// <summary>"shot TARGET... OUT.png": one picture, or a contact sheet of several.</summary>
internal sealed class ShotCommand : IWorkbenchCommand
{
    private const int SheetWidth = 1920;
    private const int SingleHeight = 720;
    private const int ScreenInSheetHeight = 350;
    private const int ThingInSheetHeight = 240;
    private const int WidestPicture = 16384;

    /// <summary>
    /// Kept for the life of the command, because the same Option objects must be added to it and
    /// later looked up in the parsed line.
    /// </summary>
    private readonly List<IShotOption> _extras = Implementations.Of<IShotOption>();

    private readonly Argument<string[]> _words = new("targets and file")
    {
        Description = "Targets, in which * matches anything, and last the PNG file to write.",
        Arity = new ArgumentArity(2, 10_000),
    };

    private readonly Option<int?> _height = new("--height") { Description = "The height of each picture in pixels." };

    public Command Describe()
    {
        var command = new Command("shot", "Draw a target, or a contact sheet of several.") { _words, _height };
        _extras.ForEach(extra => command.Add(extra.Option));
        command.SetAction(Run);
        return command;
    }

    private void Run(ParseResult line)
    {
        var words = line.GetRequiredValue(_words);
        if (!words[^1].EndsWith(".png", StringComparison.OrdinalIgnoreCase))
        {
            throw new WorkbenchException("The last word must be the .png file to write.");
        }
        // An option that is present only through its default value counts as implicit and stays
        // out.
        var extras = _extras.FindAll(extra => line.GetResult(extra.Option) is { Implicit: false });
        var targets = Targets.Matching(words[..^1]);
        var shots = targets.SelectMany(target => Shoot(target, extras, line, targets.Count == 1)).ToList();
        File.WriteAllBytes(words[^1], shots is [var only] ? only.Png : ContactSheet.Compose(shots, SheetWidth));
    }

    private List<Shot> Shoot(Target target, List<IShotOption> extras, ParseResult line, bool isOnlyTarget)
    {
        var staging = target.Open();
        using var world = staging.World;
        // The chain is lazy, so Take runs while its moment is current, before Moments moves on.
        // ToList completes it before the world is disposed on return.
        var shots = extras
            .SelectMany(extra => extra.Moments(staging, line))
            .Select(moment => Take(isOnlyTarget ? moment : $"{target.Name} {moment}", isAlone: false))
            .ToList();
        // Options that only decorate yield no moments, which leaves one picture under the target's
        // own name.
        return shots.Count > 0 ? shots : [Take(target.Name, isOnlyTarget)];

        Shot Take(string label, bool isAlone)
        {
            var marks = new Node("Marks");
            extras.ForEach(extra => extra.Decorate(staging, marks, line));
            var height = line.GetValue(_height) ?? DefaultHeight(staging, isAlone);
            // The width is the height times the aspect, so this bounds both sides: at aspect 2 the
            // height may be 8192 at most.
            var picture = staging.Picture(Math.Clamp(height, 1, (int)(WidestPicture / MathF.Max(1, staging.Aspect))));
            // Gone before the next moment, so that marks do not pile up from picture to picture.
            marks.DestroyNow();
            return new Shot(label, picture.ToPng());
        }
    }

    private static int DefaultHeight(Staging staging, bool isAlone)
    {
        var usual =
            isAlone ? SingleHeight
            : staging.Camera is null ? ScreenInSheetHeight
            : ThingInSheetHeight;
        // Wide things get lower pictures, so that one fits a row of the sheet, 1900 pixels between
        // the margins, or 3840 when alone. At aspect 10 the height in a sheet is 190.
        return Math.Min(usual, (int)((isAlone ? 2 * SheetWidth : SheetWidth - 2 * ContactSheet.Gap) / staging.Aspect));
    }
}
