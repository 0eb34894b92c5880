/*
 * Follows an island's state through leaving, returning, resetting and failing to load. All tests
 * share the practice island that the _play field opens, and most go to the map through GoToMap,
 * whose Escape saves the island once. Saves counts those writes from the log, so an expected count
 * of 1 often means the save on leaving and no other.
 */
namespace Marrowvale.Playthroughs.Around.Menus;

public sealed class IslandStateTests : IDisposable
{
    private readonly Playtest _play = Playtest.OnPractice();

    public void Dispose() => _play.Dispose();

    /// <summary>
    /// Counts log entries, so it covers the whole life of the world and does not fall when a save
    /// is deleted.
    /// </summary>
    private int Saves =>
        _play.Logged.Count(entry => entry.Message.StartsWith("Save world: ", StringComparison.Ordinal));

    [Fact]
    public void Only_a_grown_up_resets_which_returns_the_island_to_its_first_state_keeps_the_stickers_and_takes_its_own_button_away()
    {
        App.Instance.AllWorldNames.Add(_play.World);
        var first = _play.Find("Die").Position.X;
        _play.Drag("Die", onto: (first + 3, -3));
        GoToMap();
        _play.TapUi("Reload");
        _play.Press(Key.Escape);
        // Escape closed only the question about resetting: the map is still the current state and
        // the save is untouched.
        Assert.IsType<MapStateFromGameplay>(StateManager.Current);
        Assert.True(SaveLoadRoutineBase.HasSaves());

        RegistryManager.Instance.Registry.Save(SaveKeys.StickersShare, "{}");
        _play.Run(2);
        _play.TapUi("Reload");
        _play.Run(0.5f);
        Assert.Empty(_play.ClippedTexts());
        _play.TapUi("Confirm/Reset");
        _play.Run(1);
        // This Escape gives up at the gate. The question below it stays open, which is why
        // Confirm/Reset can be tapped again without Reload.
        _play.Press(Key.Escape);
        _play.Run(1);
        Assert.True(SaveLoadRoutineBase.HasSaves());

        _play.TapUi("Confirm/Reset");
        _play.PassGate();
        Assert.False(SaveLoadRoutineBase.HasSaves());
        _play.TapUi("Close");
        _play.Run(2);
        // With no save left there is nothing to reset, so Reload is gone while Home still works.
        Assert.Equal((true, false), (_play.CanTapUi("Home"), _play.CanTapUi("Reload")));
        Assert.True(RegistryManager.Instance.Registry.Exist(SaveKeys.StickersShare));

        _play.LeaveAndComeBack();
        Assert.Equal(first, _play.Find("Die").Position.X, 0.01f);
    }

    [Fact]
    public void Under_the_learning_screens_back_changes_nothing_but_the_ship_still_leaves()
    {
        new Node().Add<BrindleUI>();
        _play.Press(Key.Escape);
        _play.Run(1);
        Assert.True(GuiElementsManager.Instance.GetVisualState(GuiKeys.Dock));

        Assert.IsType<GamePlayState>(StateManager.Current).OnShip();
        _play.Run(1);
        Assert.IsType<MapStateShip>(StateManager.Current);
        // The one save belongs to the ship's departure, which shows that the earlier Escape wrote
        // none. The world's name is empty and its root gone once the island is left.
        Assert.Equal((1, "", null), (Saves, World.Instance.GetWorld(), WorldRoot.Instance.OrNull()));
    }

    [Fact]
    public void A_world_that_is_built_switched_off_still_gets_its_save()
    {
        var parent = _play.Find("Die").Parent!.Path;
        // The present scene has loaded already, so the handler first acts when the island is
        // entered again.
        Stage.SceneLoaded.Add(_ => DestinationManager.Instance.OrNull()?.m_GameWorldRoot.SetActive(false));

        _play.LeaveAndComeBack();

        Assert.Equal(parent, _play.Find("Die").Parent?.Path);
    }

    [Fact]
    public void Focus_loss_and_pause_in_one_frame_save_once()
    {
        GameLoop.ReportFocus(false);
        GameLoop.ReportPause(true);
        // No step runs between the two reports, so both fall in the same frame and must share one
        // write.
        Assert.Equal(1, Saves);
    }

    [Fact]
    public void An_island_that_is_still_loading_is_never_saved()
    {
        GoToMap();
        var state = new GamePlayState(_play.World, 1, 12, ship: false);
        StateManager.Instance.SetState(state);
        // A save is requested at every step of loading, and none may be written over the good one
        // with a half-built island.
        while (state.IsLoading)
        {
            state.AutoSave();
            _play.Step();
        }

        // The one save is from GoToMap; floor 1 and view centre 12 are the values passed to the
        // state, kept until loading ended.
        Assert.Equal((1, 1, 12), (Saves, _play.Floor, _play.ViewCentre.X));
    }

    [Fact]
    public void An_island_that_cannot_be_built_leads_back_to_the_map()
    {
        GoToMap();
        // Registering the world's name again swaps its scene for one that throws while it is being
        // built.
        Stage.Register(_play.World, () => throw new FormatException());
        StateManager.Instance.SetState(new GamePlayState(_play.World));
        Assert.Single(_play.ExpectExceptions(() => _play.Run(3)));

        Assert.Equal(1, Saves);
        _play.TapUi("Home");
        _play.RunUntil(() => _play.CanTapUi("PlayHolder/Play"));
    }

    [Fact]
    public void The_buttons_stay_away_until_every_owner_has_let_go()
    {
        var button = Stage.Find<MapButton>()!.Node;
        var place = _play.OnScreen(button);
        StateManager.ShowStateElements(false, "One");
        StateManager.ShowStateElements(false, "Other");
        // One hid the buttons and lets go, but Other still holds them, so the taps that follow
        // must do nothing.
        StateManager.ShowStateElements(true, "One");
        TapAndWait();
        TapAndWait();
        Assert.IsType<GamePlayState>(StateManager.Current);
        Assert.False(_play.Sounds.IsAudible("Music_Title"));

        StateManager.ShowStateElements(true, "Other");
        _play.Run(2);
        TapAndWait();
        Assert.IsType<MapStateFromGameplay>(StateManager.Current);

        void TapAndWait()
        {
            ((TestWorld)_play).Tap(place);
            _play.Run(2);
        }
    }

    private void GoToMap()
    {
        _play.Press(Key.Escape);
        _play.RunUntil(() => StateManager.Current is MapStateBase);
        _play.Run(3);
    }
}
