/*
 * Sails the ship between islands and checks which island opens, where the ship is moored and what
 * the map looks and sounds like on return. Each test starts on the map with the ship at Giants'
 * Harbour. A tap leads to a voyage or, at the ship's own island, straight to the camera's zoom,
 * and WaitForIsland then waits for the loaded play state. UnfinishedQuestions stands in for the
 * question system where a reward has to come first.
 */
using Marrowvale.Content.Map;
using Marrowvale.Game.Features;
using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Questions;
using static Marrowvale.Playing.MapPlay;

namespace Marrowvale.Playthroughs.Around.WorldMap;

public sealed class VoyageTests : IDisposable
{
    private readonly TestWorld _world = new();

    public VoyageTests() => _world.StartOnMap();

    private static MapShip Ship => MapStartComponent.Instance.GetShip();

    /// <summary>
    /// Distinct folds equal values together, so a result of [0] or [1] means that the labels all
    /// share that alpha.
    /// </summary>
    private static IEnumerable<float> LabelAlphas =>
        Stage.FindAll<MapLabel>().Select(label => label.m_TextMesh.Colour.A).Distinct();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_ship_sails_to_a_tapped_island_which_opens_and_the_map_comes_back_whole()
    {
        AssertMooredAt(Worlds.GiantsHarbour);
        Assert.True(_world.Sounds.IsAudible(GameSounds.Ocean.Name));
        _world.TapIsland(Worlds.Oakhollow);
        _world.Run(1.5f);
        Assert.Equal([0], LabelAlphas);
        Assert.True(_world.Sounds.IsAudible(MapSounds.Map_ShipGoes));
        Assert.True(Ship.Node.LocalScale.X < 0, "It sails to the left.");

        // Waits for the second signal of the voyage; it must still be sounding 0.2 s later, just
        // before the island opens.
        _world.RunUntil(() => _world.Sounds.Played.Count(name => name == MapSounds.Map_ShipSignal) == 2);
        _world.Run(0.2f);
        Assert.True(_world.Sounds.IsAudible(MapSounds.Map_ShipSignal));
        var island = WaitForIsland();
        Assert.Equal((Worlds.Oakhollow, true), (island.m_WorldName, island.m_Ship));
        Assert.False(MapStartComponent.Instance.Node.IsActive);
        Assert.False(_world.Sounds.IsAudible("Music_Map"));

        _world.Press(Key.Escape);
        _world.WaitForMap();
        AssertMooredAt(Worlds.Oakhollow);
        Assert.Equal([1], LabelAlphas);
        Assert.True(_world.Sounds.IsAudible("Music_Map"));
        Assert.True(_world.CanTapUi("Reload") && _world.ShowsUi("Minus"));
        // This visit is not a first one, so any prompt in the stage has to be shrunk to nothing.
        Assert.All(Stage.FindAll<TutorialAnimation>(), prompt => Assert.Equal(0, prompt.Node.Children[0].LocalScale.X));
    }

    [Fact]
    public void The_ship_flies_up_to_the_sky_village_and_home_in_mid_voyage_calls_it_off()
    {
        _world.TapIsland(Worlds.SkySailorVillage);
        _world.Run(1);
        Assert.True(Ship.m_ShipTopWater.IsActive);
        // For a time both tops may be active; the change is complete once only the one for the air
        // is left.
        _world.RunUntil(() => Ship.m_ShipTopAir.IsActive && !Ship.m_ShipTopWater.IsActive);

        _world.TapUi("Home");
        _world.Run(4);
        Assert.IsType<IntroState>(StateManager.Current);
        Assert.False(MapStartComponent.Instance.Node.IsActive || _world.Sounds.IsAudible(MapSounds.Map_ShipGoes));

        // Switched off before the map is entered again, so that its music must not start. The ship
        // is back at Giants' Harbour because a voyage that was called off does not move its
        // mooring.
        SoundManager.Instance.EnableMusic(false);
        _world.TapUi("Play");
        _world.WaitForMap();
        AssertMooredAt(Worlds.GiantsHarbour);
        Assert.Equal([1], LabelAlphas);
        Assert.False(_world.Sounds.IsAudible("Music_Map"));
    }

    [Fact]
    public void The_island_at_which_the_ship_lies_shrinks_under_the_finger_and_opens_at_once()
    {
        _world.FingerDown(IslandOnScreen(Worlds.GiantsHarbour));
        _world.Run(0.2f);
        Assert.Equal(0.95f, Stage.Find("Map/Islands/GiantsHarbour/Picture")!.LocalScale.X, 0.001f);
        _world.FingerUp();
        // One step is enough, since no voyage comes between the lift and the zoom.
        _world.Step();

        Assert.IsType<MapCameraIslandZoomInMover>(MapCamera.Mover);
        Assert.Equal(Worlds.GiantsHarbour, WaitForIsland().m_WorldName);
    }

    [Fact]
    public void An_island_that_is_entered_in_the_middle_of_the_zoom_rests_at_the_low_frame_rate()
    {
        // The ship lies there already, so nothing holds the child up.
        _world.TapIsland(Worlds.GiantsHarbour);
        WaitForIsland();
        _world.Run(5);
        Assert.Equal(30, GameLoop.TargetRate);
    }

    [Fact]
    public void A_gated_island_waits_for_its_own_reward_and_only_the_last_one_tapped_gets_it()
    {
        // Has to exist before the first tap, because OnCreate makes it the INSTANCE that receives
        // the questions.
        var questions = new Node("Questions").Add<UnfinishedQuestions>();
        _world.TapIsland(Worlds.BunnyGarden);
        questions.GiveReward("shop", 1);
        questions.GiveReward("compulsory", 2);
        // No time has run since the rewards; at this point the camera must still be with the drag
        // mover.
        Assert.IsType<MapCameraUserDragMoverWithTutorial>(MapCamera.Mover);

        _world.TapIsland(Worlds.BunnyGarden);
        _world.TapIsland(Worlds.DragonPlayground);
        _world.TapIsland(Worlds.DragonPlayground);
        // Two taps on Bunny Garden and two on Dragon Playground make four requests, so a repeated
        // tap asks again.
        Assert.Equal(Enumerable.Repeat(("compulsory", 2, 1f), 4), questions.Asked);
        // Cleared so that the pick sound is counted from the reward on. Hearing it exactly once
        // shows that the four waiting taps set off a single departure.
        _world.Sounds.Played.Clear();
        questions.GiveReward("compulsory", 2);

        _world.RunUntil(() => MapCamera.Mover is MapCameraIslandZoomInMover);
        AssertMooredAt(Worlds.DragonPlayground);
        Assert.Single(_world.Sounds.Played, PickSounds.Plastic);
    }

    [Fact]
    public void A_pass_presses_its_level_button_and_a_level_selection_comes_and_goes()
    {
        var spare = new Node();
        // Floor 2 differs from the button's floor 1, so the final check can tell which of the two
        // decided.
        spare.Add(() => new LevelSelection { m_ShipFloor = 2 });
        var button = Stage.Find("Map/Islands/Oakhollow/Floor1")!.Get<MapLevelButton>();
        Assert.Equal(2, LevelSelection.Instance.GetShipFloor());

        spare.Add(() => new MapIslandButtonPass { m_LevelButton = button }).Do();
        // Destroying the node must also clear LevelSelection.Instance, while the press already
        // made still leads to the island.
        spare.Destroy();
        WaitForIsland();

        Assert.Equal((1, null), (CameraControll.Instance.Floorer.GetCurrentFloor(), LevelSelection.Instance));
    }

    [Fact]
    public void Zoomed_into_an_island_back_zooms_out_and_a_level_button_opens_its_floor()
    {
        var button = Stage.Find("Map/Islands/Oakhollow/Floor1")!;
        void ZoomIn()
        {
            MapCamera
                .ChangeMover<MapCameraIslandZoomInMover>()
                .StartMoving(MapCamera.GetLookAtLocalPosition(button.Position), audio: true, islandIndex: 0);
            _world.Run(2.5f);
        }

        ZoomIn();
        Assert.True(MapBack.Instance.m_Back.Enabled);
        // While zoomed in, the same button works as back and returns to the whole map instead of
        // leaving it.
        _world.TapUi("Home");
        _world.WaitForMap();
        Assert.True(MapBack.Instance.m_Home.Enabled);
        Assert.Equal([1], LabelAlphas);
        Assert.False(button.Get<Collider>()!.Enabled);

        ZoomIn();
        var learning = new Node("Learning").Add<BrindleUI>();
        // With the learning panel open the tap must not get through; after Toggle(false) the same
        // tap opens the floor.
        _world.Tap(Screen.Center);
        Assert.IsType<MapCameraIslandZoomInMover>(MapCamera.Mover);
        learning.Toggle(false);
        _world.Tap(Screen.Center);
        WaitForIsland();
        Assert.Equal(1, CameraControll.Instance.Floorer.GetCurrentFloor());
    }

    private static void AssertMooredAt(string world) =>
        Assert.InRange(
            Vec3.Distance(
                Chart.ToWorld(MapIsland.All.Single(island => island.World == world).Mooring),
                Ship.GetPosition()
            ),
            0,
            0.05f
        );

    private GamePlayState WaitForIsland()
    {
        _world.RunUntil(() => StateManager.Current is GamePlayState { IsLoading: false });
        // Loading is over by now; the extra two seconds let the entry play out before the caller
        // looks at the island.
        _world.Run(2);
        return (GamePlayState)StateManager.Current!;
    }

    private sealed class UnfinishedQuestions : BrindleRewardSystemMath
    {
        public List<(string, int, float)> Asked { get; } = [];

        public override void OnCreate() => INSTANCE = this;

        /// <summary>
        /// Only notes the request and gives no reward, so the island stays shut until the test
        /// calls GiveReward.
        /// </summary>
        public override void StartCompulsoryQuestions(
            string rewardId,
            int numberOfQuestions,
            float questionCurrencyValue
        ) => Asked.Add((rewardId, numberOfQuestions, questionCurrencyValue));
    }
}
