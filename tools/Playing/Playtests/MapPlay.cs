using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playing;

/// <summary>Opens the world map and works it through real touches.</summary>
internal static class MapPlay
{
    public static MapCameraControll MapCamera => MapCameraControll.Instance;

    /// <summary>Where an island, named by its world, is on the screen.</summary>
    public static Vec2 IslandOnScreen(string worldName)
    {
        var island = MapStartComponent.Instance.GetButton(App.Instance.GetIndexOfWorld(worldName))!;
        return MapCamera.GetCamera().WorldToScreen(island.GetCenterTransform().Position).XY;
    }

    extension(TestWorld world)
    {
        /// <summary>Starts the game and presses play.</summary>
        public void StartOnMap(bool firstVisit = false)
        {
            StoredSettings.Game.SetInt("Tutorial_MapTutorial", firstVisit ? 0 : 1);
            world.StartOnTitle();
            world.TapUi("Play");
            world.WaitForMap();
        }

        /// <summary>Until the camera is the player's and the buttons have slid in.</summary>
        public void WaitForMap()
        {
            world.RunUntil(() =>
                StateManager.Current is MapStateBase && MapCamera.OrNull()?.Mover is MapCameraUserDragMover
            );
            world.RunUntil(() => world.CanTapUi("Zoom") && world.CanTapUi("Home"));
        }

        /// <summary>Zooms out and drags the island to the middle of the screen.</summary>
        public void BringIntoView(string worldName)
        {
            world.TurnWheel(-10);
            world.Run(0.7f);
            var middle = new Vec2(Screen.Width, Screen.Height) / 2;
            for (var pull = 0; pull < 5 && middle - IslandOnScreen(worldName) is { Length: > 300 } gap; pull++)
            {
                world.Drag(middle, middle + gap.LimitedTo(450));
            }
        }

        public void TapIsland(string worldName)
        {
            world.BringIntoView(worldName);
            world.Tap(IslandOnScreen(worldName));
        }
    }
}
