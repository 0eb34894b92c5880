/*
 * Pictures four gallery pages in plain worlds.
 */
using Marrowvale.Content.Widgets;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The pages of the widget gallery.</summary>
internal sealed class WidgetTargets : ITargetSource
{
    public IEnumerable<Target> List() =>
        [
            Page("widgets", WidgetGallery.Controls),
            Page("widgets-icons", WidgetGallery.Icons),
            Page("widgets-lists", WidgetGallery.ListsAndText),
            Page("widgets-dialog", WidgetGallery.Question),
        ];

    /// <summary>
    /// Takes the builder and not a finished node, because the page has to be built inside the fresh
    /// world that opening the target creates.
    /// </summary>
    private static Target Page(string name, Func<Node> build) =>
        Target.Screen(
            name,
            world =>
            {
                world.ShowUi(build);
                world.Run(0.5f);
            }
        );
}
