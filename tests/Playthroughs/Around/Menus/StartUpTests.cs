/*
 * Follows the game from its start to the title, and from there to the map or the workshop island,
 * along with what is kept between runs. Settings, save data and the device's locale are put in
 * place before StartGame or StartOnTitle, because they are read during the start. Restart keeps
 * the stored data, which lets a test compare two runs.
 */
using Marrowvale.Content.Main;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Around.Menus;

public sealed class StartUpTests : IDisposable
{
    private const string Music = "Music_Title";

    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_cover_lifts_from_the_title_and_the_maths_button_follows()
    {
        _world.StartGame();
        Assert.IsType<IntroState>(StateManager.Current);
        Assert.True(GlobalFader.Instance.IsOn());

        // The times add up: at 1.8 seconds the cover is gone but the maths button is not there
        // yet, and at 2.4 it can be tapped.
        _world.Run(1.8f);
        Assert.False(Stage.IsLoaded("Preloader"));
        Assert.False(_world.ShowsUi("Numbernook"));
        Assert.True(_world.Sounds.IsAudible(Music));

        _world.Run(0.6f);
        Assert.True(_world.CanTapUi("Numbernook"));
    }

    /// <summary>
    /// The short visit turns back while the title's music is still audible, the long one after it
    /// has gone silent. Either way the title must recover fully.
    /// </summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(3)]
    public void Play_leads_to_the_map_and_back_to_a_title_that_works_again(float secondsOnMap)
    {
        _world.StartOnTitle();
        _world.TapUi("Play");
        _world.Run(secondsOnMap);
        Assert.IsType<MapStateFromIntro>(StateManager.Current);
        Assert.False(_world.CanTapUi("Xmas"));
        Assert.Equal(secondsOnMap < 2, _world.Sounds.IsAudible(Music));
        Assert.False(GuiElementsManager.Instance.GetVisualState(GuiKeys.MapReload));

        _world.Press(Key.Escape);
        _world.Run(3);
        Assert.True(_world.Sounds.IsAudible(Music));
        // A button left half faded by the interrupted change would show here as an alpha below 1.
        Assert.Equal(1, UiGroup.AlphaOf(_world.FindUi("Play")));
        _world.TapUi("Play");
        Assert.IsType<MapStateFromIntro>(StateManager.Current);
    }

    [Fact]
    public void The_gift_leads_to_Santas_workshop()
    {
        _world.StartOnTitle();
        _world.TapUi("Xmas");
        _world.RunUntil(() => StateManager.Current is GamePlayState);
        Assert.Equal(Worlds.SantasWorkshop, ((GamePlayState)StateManager.Current!).m_WorldName);
        // World is asked as well as the state, since its name is empty when no island is loaded.
        Assert.Equal("RevazarErozavo", World.Instance.GetWorld());
    }

    /// <summary>
    /// Save version "0" survives a first run and a run of the same version, but not an update from
    /// 0.0.1; version "1" survives that update. The save's version therefore matters only when the
    /// game's own version has changed.
    /// </summary>
    [Theory]
    [InlineData(null, "0", true)]
    [InlineData("same", "0", true)]
    [InlineData("0.0.1", "1", true)]
    [InlineData("0.0.1", "0", false)]
    public void Only_an_update_with_another_save_version_resets_the_islands(
        string? lastRun,
        string saveVersion,
        bool kept
    )
    {
        // The doubled dollar sign makes only double braces insert a value, so the single ones
        // remain part of the JSON.
        BackgroundFiles.Write(
            DataFolder.PathOf("keychain-Save_Castle.dat"),
            System.Text.Encoding.UTF8.GetBytes($$"""{"Version":"{{saveVersion}}"}""")
        );
        StoredSettings.Game.SetText("ApplicationVersion", lastRun == "same" ? Launch.Version : lastRun);
        _world.StartGame();

        Assert.Equal(kept, SaveLoadRoutineBase.HasSaves());
        Assert.Equal(
            (lastRun is null, lastRun == "0.0.1"),
            (StartManager.Instance.IsFirstTime(), StartManager.Instance.IsNewVersion())
        );
        // Recording the current version makes the next start count as neither first nor new.
        Assert.Equal(Launch.Version, StoredSettings.Game.GetText("ApplicationVersion"));
    }

    [Fact]
    public void Play_time_adds_up_over_runs_under_one_user_id()
    {
        _world.StartOnTitle();
        var id = StoredSettings.Game.GetText("UserId");
        Assert.Matches("^User_[a-z1-9]{30}$", id);

        _world.Restart();
        // Another seed would give a newly made id different characters, so an equal id must have
        // been read from the settings.
        Rng.Seed(99);
        _world.StartOnTitle();
        AnalyticsManagerQOX.Instance.OnFocus(false);
        Assert.Equal(id, StoredSettings.Game.GetText("UserId"));
        // Losing focus brings the stored time up to date. Both runs only start the title, so each
        // adds roughly 2.2 of the 4.4 seconds.
        Assert.Equal(4.4f, StoredSettings.Game.GetFloat("PlayTime"), 0.2f);
        Assert.Equal(2, RateAndReviewManager.Instance.GetSessionCount());
    }

    /// <summary>
    /// German stands for a language without its own island names, which falls back to English.
    /// </summary>
    [Theory]
    [InlineData("es-ES", "Casa de la Bruja")]
    [InlineData("ru-RU", "Дом ведьмы")]
    [InlineData("de-DE", "Witch House")]
    public void Island_names_come_in_the_devices_language_or_in_English(string locale, string name)
    {
        Device.Locale = locale;
        _world.StartGame();
        Assert.Equal(name, LanguageManager.Instance.GetTextValue(GameTexts.IslandKey(2), out _));
    }
}
