/*
 * Makes pictures of island floors from a name typed by the user, since it lists nothing by itself.
 * Unlisted splits the name, and TargetsOn builds the island once to read its floor areas and keeps
 * the floors and views whose numbers match. The targets it returns build the island again when
 * opened, so measuring and picturing do not share a world. A whole floor is taken through a camera
 * of its own, a view through the game's screen.
 */
namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>
/// "floor:ISLAND:N" is a whole floor on the first visit, and "view:ISLAND:N:K" the K-th screenful of it as the
/// child sees it. "view:ISLAND:N:K+tray" has the tray open.
/// </summary>
internal sealed class IslandTargets : ITargetSource
{
    private const string WithTray = "+tray";

    public IEnumerable<Target> List() => [];

    // Floors are counted by building the island, which is too slow to do for all islands at every listing.
    public IEnumerable<Target> Unlisted(string name)
    {
        // The tray ending is removed before the split, so "view:ISLAND:1:2+tray" gives the words
        // view, ISLAND, 1 and 2, with the tray noted apart.
        var words = name.Replace(WithTray, "").Split(':');
        var tray = name.EndsWith(WithTray, StringComparison.Ordinal);
        if (words is not ["floor" or "view", var island, ..])
        {
            return [];
        }
        string[] islands = island == "*" ? [.. Island.Known.Keys] : [island];
        return islands.SelectMany(each => TargetsOn(each, words, tray));
    }

    private static IEnumerable<Target> TargetsOn(string island, string[] words, bool tray)
    {
        var floors = FloorsOf(island)
            .Index()
            .Where(floor => Matches(words.ElementAtOrDefault(2), floor.Index))
            .ToList();
        return words[0] == "floor"
            ? floors.Select(floor => WholeFloor(island, floor.Index, floor.Item))
            : floors.SelectMany(floor =>
                Screenfuls(floor.Item)
                    .Index()
                    .Where(view => Matches(words.ElementAtOrDefault(3), view.Index))
                    .Select(view => OneView(island, floor.Index, view.Index, view.Item, tray))
            );
    }

    /// <summary>
    /// A number left out counts as "*", so "view:ISLAND" means all views of all floors. Numbers
    /// start at 0 and are compared as text.
    /// </summary>
    private static bool Matches(string? word, int number) => word is null or "*" || word == $"{number}";

    private static List<Rect> FloorsOf(string island)
    {
        using var play = Playtest.OnIsland(island);
        return Playtest.View.Floorer.m_FloorRects;
    }

    /// <summary>The middles of as few views as cover the floor.</summary>
    private static IEnumerable<float> Screenfuls(Rect floor)
    {
        // With a floor 50 wide and 10 high and an aspect of 2, a view is 20 wide; 2.5 - 0.05
        // rounds up to 3 views, with middles 10, 25 and 40 from the left edge. The 0.05 keeps a
        // sliver of floor from costing another view. Math.Max avoids dividing by zero when there
        // is one view, which then starts at the left edge.
        var width = floor.Height * Screen.Aspect;
        var count = Maths.CeilToInt(floor.Width / width - 0.05f);
        return Enumerable
            .Range(0, count)
            .Select(i => floor.Left + width / 2 + (floor.Width - width) * i / Math.Max(count - 1, 1));
    }

    private static Target WholeFloor(string island, int floor, Rect area) =>
        new(
            $"floor:{island}:{floor}",
            () =>
            {
                var play = Playtest.OnIsland(island, floor);
                play.LookAt(area.Center.X);
                // Buttons and stations are switched off before the picture, so that they do not
                // cover the floor.
                Playtest.View.GetButtonsParent().SetActive(false);
                Array.ForEach(Stage.FindAll<Compositor>(), station => station.Node.SetActive(false));
                return Staging.Showing(play, area);
            }
        );

    private static Target OneView(string island, int floor, int view, float x, bool tray) =>
        new(
            $"view:{island}:{floor}:{view}",
            () =>
            {
                var play = Playtest.OnIsland(island, floor);
                play.LookAt(x);
                if (tray)
                {
                    play.OpenTray();
                }
                return new Staging(play);
            }
        );
}
