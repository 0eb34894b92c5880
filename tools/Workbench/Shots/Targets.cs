/*
 * Turns typed patterns into targets, asking for unlisted ones only when the list has no match.
 */
using System.IO.Enumeration;

namespace Marrowvale.Workbench.Shots;

/// <summary>All the targets of all sources, by name or by a pattern with "*".</summary>
internal static class Targets
{
    public static List<Target> Matching(IEnumerable<string> patterns)
    {
        // Listing reads the game's content, which NewWorld installs, so the world stays open until
        // the search is done.
        using var world = Target.NewWorld();
        var sources = Implementations.Of<ITargetSource>();
        var listed = sources.SelectMany(source => source.List()).ToList();
        // Results follow the order of the patterns, and a target matched by two of them comes
        // twice.
        return [.. patterns.SelectMany(Find)];

        List<Target> Find(string pattern)
        {
            var found = listed.FindAll(target => FileSystemName.MatchesSimpleExpression(pattern, target.Name));
            if (found.Count == 0)
            {
                found.AddRange(sources.SelectMany(source => source.Unlisted(pattern)));
            }
            return found.Count > 0
                ? found
                : throw new WorkbenchException($"There is no target {pattern}; see \"list\".");
        }
    }
}
