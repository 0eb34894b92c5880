/*
 * Prepares the three scenes and the clips that change between them. AddTo sets the scene roots
 * first, since Build hangs each scene under the middle one, then the change clips, then the scenes
 * in the order of Ring. Build turns the parts marked "paint" into meshes with colliders, and gives
 * the scene a looping motion and the egg clip that goes with it.
 */
using Marrowvale.Content.Main;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The poster's three pictures, and what the egg does in each.</summary>
internal static class PosterScenes
{
    private const string Play = GardensPosterSimpleAnimationScene.PlayClip;

    /// <summary>
    /// Each name must be a drawing in the Scenes sheet, and each motion must bear the name Play.
    /// The moves and turns end where they began, since Build loops them. In "Space" the ride goes
    /// up and down twice for each trip right and left, which draws a lying figure eight. In
    /// "Meadow" the egg crouches at 0.1, switches to flying at 0.12, peaks at 0.55 and waves again
    /// from 0.8, before it lands at 1.
    /// </summary>
    private static (string Name, string EggClip, MotionClip Motion)[] Ring =>
        [
            (
                "Sailing",
                SuperEggs.WaveClip,
                new MotionClip(Play, 10)
                    .MoveX("Ride", 0, 1.5, 0, -1.3, 0)
                    .Turn("Ride", 0, 5, -5, 5, -5, 5, -5, 0)
                    .MoveY("Whale", 0, 0.25, 0, 0.25, 0)
                    .Sway("Sun", 14)
            ),
            (
                "Space",
                SuperEggs.FlyClip,
                new MotionClip(Play, 11)
                    .MoveX("Ride", 0, 1.1, 0, -1.1, 0)
                    .MoveY("Ride", 0, 0.9, 0, -0.9, 0, 0.9, 0, -0.9, 0)
                    .MoveY("Rocket", 0, 0.4, 0, 0.4, 0)
                    .Sway("Star", 25)
            ),
            (
                "Meadow",
                SuperEggs.WaveClip,
                new MotionClip(Play, 2.6f)
                    .MoveY("Ride", 0, (0.1, -0.15), (0.55, 1.3, Ease.OutQuad), (1, 0, Ease.InQuad))
                    .Squash("Cap", 1, (0.1, 0.8), (0.25, 1.06), (0.4, 1), 1)
                    .ScaleX("Butterfly", 1, 0.7, 1, 0.7, 1)
                    .Sway("Flower", 10)
                    .Event(0.12, nameof(GardensPosterCameraEggAnimCalls.CallAnim), SuperEggs.FlyClip)
                    .Event(0.8, nameof(GardensPosterCameraEggAnimCalls.CallAnim), SuperEggs.WaveClip)
            ),
        ];

    public static void AddTo(Prop easel, GardensPoster poster)
    {
        // The distance from the middle to either side. With a width of 10, a scene coming from the
        // right starts at 5 with no size; halfway it is centred at 2.5 and half as large, so it
        // spans 0 to 5 and its outer edge stays on the frame.
        var half = easel.Art["Picture"].Bounds.Width / 2;
        // The order matters: Build uses index 1, "Current", as the parent of every scene.
        poster.m_SceneRoots = [easel["Before"], easel["Current"], easel["After"]];
        poster.m_SceneChangeAnimation = easel["Scenes"]
            .CanPlay(
                new MotionClip(GardensPoster.RestClip),
                Grow(GardensPoster.BackwardClip, "Before", -half),
                Grow(GardensPoster.ForwardClip, "After", half)
            );
        // All scenes are built at once, and only after m_SceneRoots has been set.
        poster.m_Scenes = [.. Ring.Select(scene => Build(poster, scene.Name, scene.EggClip, scene.Motion))];
    }

    /// <summary>The new scene grows over the old one out of the side that was asked for, and never leaves the frame.</summary>
    private static MotionClip Grow(string name, string incoming, float edge) =>
        new MotionClip(name, 0.7f).Ending(ClipEnd.Hold).MoveX(incoming, edge, 0).Scale(incoming, 0, 1);

    private static GardensPosterSceneBase Build(GardensPoster poster, string name, string eggClip, MotionClip motion)
    {
        var scene = Thing.On(poster.m_SceneRoots[1], PaintworksWing.Sheet("Scenes")[name]);
        // Only parts with the class "paint" become paintable; the rest stay plain pictures.
        foreach (var part in scene.Art.Descendants().Where(part => part.HasClass("paint")))
        {
            var node = scene.NodeOf(part);
            node.Layer = GameLayers.PosterCollider;
            // The sprite is removed at once, because the mesh added next draws the same part. The
            // collider follows the same outline, so the area that can be hit matches what is seen.
            node.Get<SpriteView>()!.DestroyNow();
            node.Add(() => new MeshView { Mesh = part.ToMesh() });
            node.Add(() => new PolygonCollider { Points = part.Outline });
            node.Add<GardensSceneColorObject>();
        }
        // Receives the CallAnim events in the motion clips, such as the two in "Meadow", and has
        // the poster to work with.
        scene.Add(() => new GardensPosterCameraEggAnimCalls { m_Poster = poster });
        // Only the motion is set to loop; the stop clip has no tracks of its own.
        var player = scene.Root.CanPlay(new MotionClip(GardensPosterSimpleAnimationScene.StopClip), motion.Looping());
        return scene.Add(() => new GardensPosterSimpleAnimationScene { m_Animation = player, m_EggAnimName = eggClip });
    }
}
