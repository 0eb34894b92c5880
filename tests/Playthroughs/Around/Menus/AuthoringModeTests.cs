/*
 * Runs the game in ways an ordinary player does not: with play mode switched off, with loaders and
 * services placed by hand, and with sounds and sparks fired from a motion clip. Each test builds
 * its own world in a `using` variable, so no field carries state from one to the next. Results are
 * read back from singletons, the stage and the recorded logs and sounds.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Around.Menus;

public class AuthoringModeTests
{
    [Fact]
    public void Without_play_mode_the_default_island_opens_at_once_and_is_never_saved()
    {
        using var world = new TestWorld();
        // The handler must be registered before the title starts, because it changes App as the
        // scene loads; later, the first state would already have been chosen.
        Stage.SceneLoaded.Add(_ =>
        {
            App.Instance.PlayMode = false;
            App.Instance.DefaultWorld = Playing.PracticeIsland.World;
        });
        Playing.PracticeIsland.Install();
        world.StartOnTitle();
        Assert.False(Assert.IsType<GamePlayState>(StateManager.Current).IsLoading);
        Assert.False(GlobalFader.Instance.Exists() || Intro.Instance.Exists());

        // Losing focus on an island in normal play writes a save, so finding none here shows that
        // this mode holds it back.
        GameLoop.ReportFocus(false);
        Assert.False(SaveLoadRoutineBase.HasSaves());

        StateManager.Instance.SetState(new EditorGamePlayState(""));
        world.Press(Key.Escape);
        world.Run(1);
        Assert.IsType<EditorGamePlayState>(StateManager.Current);
    }

    [Fact]
    public void The_spare_loaders_and_services_work_in_the_game_scene()
    {
        using var world = new TestWorld();
        world.StartGame();
        Stage.Register("Extra", () => new Node().Add(() => new Loader { m_Root = new Node("Overlay") }));
        new Node().Add(() => new LevelLoader { m_SceneName = "Extra" });
        world.Step(3);
        Loader.Instance.Close();
        Assert.False(Loader.Instance.m_Root.IsActive || GlobalDestinationManager.Instance.m_GuiCamera.Enabled);

        var services = Stage.Find<ServicesInitializer>()!;
        Catalog.AddTemplate("Marker", () => new Node().Add<BackButton>().Node);
        Assert.Null(services.GetObject<BackButton>("Nothing", null));
        // The clone of Marker goes in first; GetBelow then finds that same button, and adding it
        // again causes the duplicate error expected below.
        services.AddObject(services.GetObject<BackButton>("Marker", null));
        services.AddObject(services.GetBelow<BackButton>());

        world.Run(10);
        // Two reports three seconds apart must leave one error entry, so the second has to stay
        // silent.
        GameLoop.ReportLowMemory();
        world.Run(3);
        GameLoop.ReportLowMemory();
        Assert.Equal(
            ["Services object duplicate Marker(Clone)", "Low memory callback was called by the system."],
            world.Logged.Where(entry => entry.Severity == LogSeverity.Error).Select(entry => entry.Message)
        );
    }

    [Fact]
    public void A_clips_events_play_sounds_and_strike_sparks()
    {
        using var play = Playtest.OnPractice();
        var anvil = new Node { Position = play.ViewCentre };
        anvil.Add(() => new PlaySound { m_Position = anvil });
        anvil.Add(() => new SoundsFromAnim { m_Position = anvil, m_Sounds = [PickSounds.Null, PickSounds.Clay] });
        anvil.Add(() => new PlayParticle { m_Position = anvil });
        // The events at 0.5 and 0.8 must arrive within a run of 0.4 seconds, so their times cannot
        // be seconds. The argument 1 is an index into m_Sounds and picks Clay.
        anvil.Plays(
            new MotionClip("Strike", 0.2f)
                .Event(0.2, "PlaySoundEffect", PickSounds.Plastic)
                .Event(0.5, "PlaySoundFromAnim", 1)
                .Event(0.8, "PlayParticleEffect")
        );
        var emitters = Stage.FindAll<ParticleEmitter>().Length;
        play.Run(0.4f);

        Assert.Equal(
            [PickSounds.Plastic, PickSounds.Clay],
            play.Sounds.Played.Where(name => name.StartsWith("P_", StringComparison.Ordinal))
        );
        Assert.True(Stage.FindAll<ParticleEmitter>().Length > emitters);
    }
}
