/*
 * Covers how scenes replace or join one another, and how catalogued resources are found. The
 * constructor registers three scenes whose builders write to one shared diary, so its text tells
 * which of them were built. Loads are requests: the roots change when the world steps, and the
 * tests compare RootNames before and after.
 */
using Marrowvale.Engine.Tests.Tree;

namespace Marrowvale.Engine.Tests.Scenes;

public sealed class StageTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Diary _diary = new();

    public StageTests()
    {
        Stage.Register("Shell", () => Probe.On("shell", _diary), index: 0);
        Stage.Register("Game", () => Probe.On("game", _diary), index: 1);
        // Nodes created while this scene is loaded belong to it and go when it is unloaded.
        Stage.Register("Island", () => Probe.On("island", _diary), adoptsNewNodes: true);
    }

    private static string RootNames => string.Join(' ', Stage.Roots.Select(root => root.Name));

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_last_single_load_of_a_frame_wins_and_spares_kept_roots()
    {
        _ = new Node("old");
        // Keeping a child keeps its whole tree, so the root "kept" survives.
        Stage.Keep(new Node("child", new Node("kept")));

        Stage.Load(0);
        Stage.Load(1);
        Assert.Equal("kept old", RootNames);
        _world.Step();

        Assert.Equal("kept game", RootNames);
        // There is no entry from "shell", so the first load was dropped before its builder ran.
        Assert.Equal("game.create game.on", _diary.Read());
    }

    [Fact]
    public void An_additive_load_is_done_after_first_frames_and_takes_new_nodes_with_it()
    {
        var detached = new Node("detached", new Node("main"));
        var load = Stage.Load("Island", additive: true);

        _world.RunUntil(() => load.IsDone);
        Assert.Contains("island.first", _diary);

        // A node that leaves its parent stays in the scene it came from, whereas the new "stray"
        // falls to Island and vanishes with it.
        detached.SetParent(null);
        _ = new Node("stray");
        Stage.Unload("Island");
        Assert.Equal("main detached", RootNames);
    }

    [Fact]
    public void Unloading_in_mid_load_leaves_nothing()
    {
        Stage.Load("Island", additive: true);
        // No step lies between load and unload, so this withdraws a load that is still waiting.
        Stage.Unload("Island");
        _world.Step(2);
        Stage.Load("Island", additive: true);
        Stage.UnloadLater("Island");
        _world.Step(2);

        Assert.Equal("", RootNames);
        Assert.False(Stage.IsLoaded("Island"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scene_that_could_not_be_built_is_not_loaded(bool additive)
    {
        Stage.Register(
            "Broken",
            () =>
            {
                // The node exists before the builder throws, so the failed load has to remove it
                // as well.
                _ = new Node("half");
                throw new FormatException();
            }
        );
        var load = Stage.Load("Broken", additive);
        Assert.Single(_world.ExpectExceptions(() => _world.Step(2)));

        // A failed load also counts as done, so code that waits for IsDone does not hang;
        // HasFailed tells the two endings apart.
        Assert.Equal((true, true, false), (load.IsDone, load.HasFailed, Stage.IsLoaded("Broken")));
        Assert.Equal("", RootNames);
    }

    [Fact]
    public void Resources_are_made_once_when_asked_for_by_path_or_folder()
    {
        var made = 0;
        Catalog.AddText("Save/My World/2", () => $"two {++made}");
        Catalog.AddText("Save/My World/1", () => "one");
        // This path starts with the same characters as the folder asked for below, but must not be
        // listed in it.
        Catalog.AddText("Save/My World 2/1", () => "other");
        Assert.Equal(0, made);

        Assert.Equal("two 1", Catalog.LoadText(@"Save\My World\2"));
        // The folder comes back in name order, not in order of adding, and "two 1" shows that the
        // text made earlier is reused.
        Assert.Equal(
            ["1: one", "2: two 1"],
            Catalog.LoadFolder<TextResource>("Save/My World").Select(text => $"{text.Name}: {text.Text}")
        );
        Assert.Null(Catalog.Load<Template>("Save/My World/1"));
    }
}
