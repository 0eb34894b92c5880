/*
 * Opens a station on an island from a typed name, runs the world for 2 so that it settles, and
 * pictures the screen.
 */
namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"kit:ISLAND:BUTTON" is the station that a compose button opens, and "kit:ISLAND:BUTTON:N" its N-th tab.</summary>
internal sealed class KitTargets : ITargetSource
{
    public IEnumerable<Target> List() => [];

    public IEnumerable<Target> Unlisted(string name) =>
        name.Split(':') is ["kit", var island, var button, .. var tab]
            ? [new(name, () => Open(island, button, tab))]
            : [];

    private static Staging Open(string island, string button, string[] tab)
    {
        var play = Playtest.OnIsland(island);
        play.OpenKit(button);
        // Just one further word picks a tab: "kit:ISLAND:BUTTON:2" calls PickTab(2), and without
        // it the station stays as it opened.
        if (tab is [var type])
        {
            play.PickTab(int.Parse(type, System.Globalization.CultureInfo.InvariantCulture));
        }
        play.Run(2);
        return new(play);
    }
}
