/*
 * Exercises small, unrelated library pieces: futures, resource listings, saved poses, change
 * detection, timed removal, counters, the log console and web requests. A fresh TestWorld per test
 * supplies the steps, the log, the data folder and the fake web, and is disposed afterwards. Tests
 * that write files do so in that world's DataFolder and then read them back through the class
 * under test. Time passes only when a test calls Step or Run, so state is arranged first and
 * asserted after.
 */
using Marrowvale.Game.Features;
using Tumbocraft.Services.Functional;

namespace Marrowvale.Game.Tests.Foundation;

public sealed class SmallLibraryTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_future_keeps_its_first_value_and_passes_it_down_a_chain()
    {
        var number = Future.Create<int>(out var promise);
        var word = Future.Create<string>(out var later);
        // FlatMap waits for the number and the inner Map waits for the word, so the chain has no
        // value until both promises are completed.
        var chained = number.FlatMap(n => word.Map(text => text + n));
        var task = chained.ToAwaitableTask();
        promise.Complete(1);
        // TryComplete on a completed future is refused without a log entry, while Complete with 3
        // is logged. The Assert.Single below depends on that difference.
        promise.TryComplete(2);
        promise.Complete(3);
        _world.Step();
        Assert.Equal(("none", false), (chained.CurrentValue.Fold(() => "none", text => text), task.IsCompleted));

        later.Complete("No. ");
        _world.Step();
        Assert.Equal(("No. 1", true), (chained.CurrentValue.unsafeGet, task.IsCompletedSuccessfully));
        Assert.Equal(
            "Trying to complete Future with 3, when it is already completed with 1.",
            Assert.Single(_world.Logged).Message
        );
    }

    [Fact]
    public void A_listing_written_from_folders_is_read_back_as_a_resource()
    {
        var folder = $"{_world.DataFolder}/Resources/Art";
        Directory.CreateDirectory($"{folder}/a/b");
        // The five files cover the cases: a plain match, a name used in two folders, the listing's
        // own file, and an extension outside the pattern.
        Array.ForEach(
            ["top.json", "twice.json", "index.json", "a/b/twice.json", "a/other.txt"],
            file => File.WriteAllText($"{folder}/{file}", "")
        );
        // The listing is a catalogue resource, so an empty one is registered before the first
        // Listing is added.
        Catalog.AddText("Art/index", () => "{}");
        var author = new Node().Add<Listing>();
        author.BuildList(folder, "*.json");
        author.Save(_world.DataFolder);

        var index = File.ReadAllText($"{folder}/index.json");
        // The later twice.json replaces the one in the top folder, keeping one entry per name.
        // index.json leaves itself out, other.txt fails the pattern, and the path is stored with a
        // backslash, which JSON doubles.
        Assert.Equal("""{"Values":[{"Name":"top.json","Path":""},{"Name":"twice.json","Path":"a\\b"}]}""", index);
        // Registering the written text under the same key lets a new Listing find the path from
        // the file's content alone.
        Catalog.AddText("Art/index", () => index);
        Assert.Equal(@"a\b", new Node().Add<Listing>().GetPath("twice.json"));
    }

    [Fact]
    public void Poses_come_back_to_the_children_of_the_same_name()
    {
        TransformSaveLoad.Folder = _world.DataFolder;
        var source = new Node();
        var target = new Node();
        _ = new Node("Lid", source)
        {
            LocalPosition = new(1, 2, 3),
            LocalAngles = new(0, 0, 40),
            LocalScale = Vec3.One * 2,
        };
        // Placed ahead of Lid so that matching children by order would move the wrong one; it must
        // stay at zero.
        var other = new Node("Other", target);
        var lid = new Node("Lid", target);
        // Name becomes the file name inside the static Folder, which is why Folder has to be set
        // first.
        source.Add(() => new TransformSaveLoad { Name = "Chest" }).SaveByName();
        TransformSaveLoad.Load("Chest", target);

        Assert.StartsWith("""{"Path":["Lid"],"Position":[{"x":1""", File.ReadAllText($"{_world.DataFolder}/Chest"));
        Assert.Equal(
            (new Vec3(1, 2, 3), 40, 2, Vec3.Zero),
            (lid.LocalPosition, lid.LocalAngles.Z, lid.LocalScale.X, other.LocalPosition)
        );
    }

    [Fact]
    public void Two_settings_that_change_places_count_as_a_change()
    {
        var settings = new HashDifs();
        // The third push holds the same two colours in swapped order, so a hash that ignored order
        // would miss the change. The first push counts as a change because nothing came before it.
        Assert.Equal(
            [true, false, true],
            [settings.Push(Rgba.Red, Rgba.Blue), settings.Push(Rgba.Red, Rgba.Blue), settings.Push(Rgba.Blue, Rgba.Red)]
        );
    }

    [Fact]
    public void Timed_objects_stop_their_particles_and_go()
    {
        var puff = new Node().Add<ParticleEmitter>();
        puff.Node.Add(() => new SceneObjectLifeTime { EmitingTime = 0.5f });
        var brief = new Node().Add<DestroyAfterDelay>();
        var off = new Node().Add<DisableMe>();
        off.Node.SetActive(true);
        _world.Run(0.9f);
        // At 0.9 s the emitter is past its 0.5 s of emitting but still exists, so particles
        // already in the air can finish. Both timed objects are gone by 3.1 s.
        Assert.Equal((false, true, false), (puff.Emitting, brief.Exists(), off.Node.IsActive));

        _world.Run(2.2f);
        Assert.Equal((false, false), (puff.Exists(), brief.Exists()));
    }

    [Fact]
    public void The_frame_rate_is_counted_in_real_time()
    {
        var node = new Node().Add(() => new App { ShowFps = true }).Node;
        var text = node.Add(() => new ShowFPS { m_TextMesh = node.Add<WorldText>() }).m_TextMesh;
        // Game time runs at a quarter speed, so a counter fed by scaled time would not show 60
        // fps.
        Clock.Scale = 0.25f;
        _world.Step(62);
        Assert.Equal("16.7 ms (60 fps)", text.Text);
    }

    [Fact]
    public void Voices_are_counted_by_the_start_of_the_first_sound_name()
    {
        var counter = new Node().Add<CalculateSoundVariations>();
        // The part of the sound name before the caret is the voice, so Boy^1 and Boy^2 count
        // together. A character without sounds is counted under the empty name.
        counter.m_CharacterDataList = [Voiced("Boy^1"), Voiced("Girl"), Voiced("Boy^2"), new DataCharacter()];
        counter.Calculate();
        Assert.Equal(
            [("Boy", 2), ("Girl", 1), ("", 1)],
            counter.m_Data.Select(voice => (voice.m_Character, voice.m_Count))
        );

        // The null and the empty entry come first, so the count has to skip them to reach the
        // first real sound name.
        static DataCharacter Voiced(string sound) =>
            new() { m_EmotionSoundNames = [null, new(), new() { m_Sounds = [sound] }] };
    }

    [Fact]
    public void The_log_console_would_collect_and_copy_lines_but_removes_itself()
    {
        var console = new Node().Add(() => new DebugConsole { consoleText = new Node().Add<UiLabel>() });
        Assert.Null(DebugConsole.instance);
        // Adding the component leaves instance null, so it is assigned by hand to let the warning
        // reach this console.
        DebugConsole.instance = console;
        EngineLog.Warning("Careful");
        console.CopyText();
        Assert.Equal(" Careful\n(Warning)\n\n ", Clipboard.Text);

        _world.Step();
        Assert.False(console.Exists());
    }

    [Fact]
    public void The_librarys_own_request_is_tried_five_times()
    {
        _world.Web.Answer("example.org", "", 503);
        var request = new PngRequest("https://example.org/a.png", "a");
        new Node().Add<UniversalServerNegotiator>().Request(request);
        // Every answer is 503, and 20 seconds leave room for all five tries before the request
        // ends in Error.
        _world.Run(20);
        Assert.Equal((5, ServerRequestState.Error), (_world.Web.Calls.Count, request.State));
    }

    /// <summary>
    /// Supplies the folder and file name that the base class combines into the Art/index resource.
    /// </summary>
    private sealed class Listing() : ResourcesListingManagerBase<Listing>("Art", "index.json");
}
