/*
 * Starts a fresh world on the map for every target, then moves the camera, taps an island or waits
 * for a prompt. OnMap is the common start, while Prompt needs a first visit and so starts the map
 * itself.
 */
using Marrowvale.Content.Map;
using Marrowvale.Game.Features;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The world map from near and far, under sail, and with each of its prompts.</summary>
internal sealed class MapTargets : ITargetSource
{
    public IEnumerable<Target> List() =>
        [
            OnMap("map", _ => { }),
            OnMap("map-far", _ => Look(Chart.Sheet["Views/Whole"].SheetPosition, zoom: 1)),
            OnMap("map-sailing", world => world.TapIsland(Worlds.SkySailorVillage)),
            .. MapIsland.All.Select(island =>
                OnMap("map-near-" + island.Name, _ => Look(island.Centre + new Vec2(0, 0.4f), zoom: 0))
            ),
            .. Enumerable.Range(1, 3).Select(Prompt),
        ];

    private static Target OnMap(string name, Action<TestWorld> then) =>
        Target.Screen(
            name,
            world =>
            {
                world.StartOnMap();
                then(world);
            }
        );

    /// <summary>
    /// Waits for the prompt by its key, up to a limit of 40, because the prompt is brought up by
    /// the game and not by this method. The run of 1.5 afterwards lets its animation get under way.
    /// </summary>
    private static Target Prompt(int number) =>
        Target.Screen(
            $"map-prompt-{number}",
            world =>
            {
                world.StartOnMap(firstVisit: true);
                var key = TutorialManagerTumbo.KeyOf((TutorialManagerTumbo.Prompt)number);
                world.RunUntil(
                    () => Stage.FindAll<TutorialAnimation>().Any(prompt => prompt.IsShown && prompt.Getkey() == key),
                    40
                );
                world.Run(1.5f);
            }
        );

    /// <summary>
    /// Takes a point on the chart, not in the world, and converts it before aiming the camera. Zoom
    /// 1 is used for the whole map and 0 for a close look.
    /// </summary>
    private static void Look(Vec2 point, float zoom)
    {
        MapPlay.MapCamera.SetLocalPosition(MapPlay.MapCamera.GetLookAtLocalPosition(Chart.ToWorld(point)));
        MapPlay.MapCamera.SetZoom(zoom);
    }
}
