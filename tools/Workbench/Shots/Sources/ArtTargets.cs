/*
 * Makes targets from drawings, either by a path that Art knows or from an SVG file. List offers
 * whole sheets, and Unlisted reads names that also say a part, a pattern or meshes. Both end in
 * Show, which hands MarkersOption.Remember to the build so that "--markers" has something to draw.
 */
using System.IO.Enumeration;
using Marrowvale.Workbench.Shots.Options;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>
/// Raw art: "art:SHEET" for a whole drawing (or "art:FILE.svg"), "art:SHEET:PART" for a part, "art:SHEET:*" for each
/// top part. With "mesh:" in place of "art:" it is shown as triangles.
/// </summary>
internal sealed class ArtTargets : ITargetSource
{
    public IEnumerable<Target> List() => Art.Paths.Select(path => Show($"art:{path}", () => Read(path).Root, false));

    public IEnumerable<Target> Unlisted(string name)
    {
        // At most three pieces are cut, so a part's name may hold colons. "art:SHEET" leaves rest
        // empty and "art:SHEET:PART" leaves one entry; a name with another prefix yields no
        // targets here.
        if (name.Split(':', 3) is not [("art" or "mesh") and var kind, var path, .. var rest])
        {
            return [];
        }
        var sheet = Read(path);
        var asMeshes = kind == "mesh";
        if (rest is not [var pattern])
        {
            return [Show(name, () => sheet.Root, asMeshes)];
        }
        // A pattern is matched, ignoring case, against the root's direct children, and each target
        // takes its part's name. An exact name goes through the sheet's indexer, but only when the
        // target is built.
        return pattern.Contains('*')
            ? sheet
                .Root.Children.Where(part => FileSystemName.MatchesSimpleExpression(pattern, part.Name))
                .Select(part => Show(part.Name, () => part, asMeshes))
            : [Show(name, () => Explained(() => sheet[pattern]), asMeshes)];
    }

    private static ArtSheet Read(string path) =>
        Explained(() =>
            path.EndsWith(".svg", StringComparison.Ordinal)
                ? new ArtSheet(Path.GetFileNameWithoutExtension(path), File.ReadAllText(path))
                : Art.Sheet(path)
        );

    /// <summary>
    /// Passes on only the message of a malformed drawing or an unknown name. Program prints a
    /// WorkbenchException as one line, but would let a KeyNotFoundException end the tool.
    /// </summary>
    private static T Explained<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is FormatException or KeyNotFoundException)
        {
            throw new WorkbenchException(error.Message);
        }
    }

    private static Target Show(string name, Func<ArtPart> part, bool asMeshes) =>
        Target.Thing(name, () => part().Build(asMeshes: asMeshes, each: MarkersOption.Remember));
}
