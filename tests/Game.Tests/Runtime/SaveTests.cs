/*
 * Checks that the world survives a save and a return, and that a damaged document does limited
 * harm. Things go into one of three documents by where they stand: the island, the ship's deck or
 * the sticker book. The usual path is Put, Sandbox.Save, perhaps an edit of the stored text,
 * ComeBack, then asserts on things looked up again by id. Files are written in the background, so
 * BackgroundFiles.Finish has to come before a look at the disk.
 */
using System.Text;

namespace Marrowvale.Game.Tests.Runtime;

public sealed class SaveTests : IDisposable
{
    private const string IslandKey = "Save_Meadow";
    /// <summary>
    /// What an island holds when it has no usable save of its own. The record gives no position, so
    /// a ball found at (3, 1) cannot have got its place from here.
    /// </summary>
    private const string DefaultState = """
        {"DynamicObjects":[{"Id":"Ball%default","Scale":{"x":1,"y":1,"z":1},"Path":"Island/Floor0/Things"}]}
        """;

    /// <summary>
    /// The toys act at set points of a save or load: Cake destroys itself before a save, Frog grows
    /// its Head only after its state is applied, and Wreck throws. The Bulb is inactive, so its
    /// Probe is saved only if the search includes inactive nodes.
    /// </summary>
    private readonly Sandbox _island = new(island =>
    {
        Catalog.AddText("Save/Meadow/Default/100_Meadow_DefaultLevelData", () => "{}");
        Catalog.AddText("Save/Meadow/Default/200_Meadow_DefaultLevelData", () => DefaultState);
        var lamp = Sandbox.AddProp("Lamp%1", island.Root["Floor1"]);
        lamp.Add<Probe>();
        new Node("Bulb", lamp).Add<Probe>().Node.SetActive(false);
        Sandbox.AddToy("Cake", cake => cake.Add(() => new Probe { BeforeSave = eaten => eaten.Node.Destroy() }));
        Sandbox.AddToy("Hat", hat => hat.Add<Probe>());
        Sandbox.AddToy("Wreck", wreck => wreck.Add<Wreck>());
        Sandbox.AddToy(
            "Frog",
            frog => frog.Add(() => new Probe { AfterApply = grown => _ = new Node("Head", grown.Node) })
        );
    });

    private static string[] Ids => [.. Sandbox.Movables.Select(movable => movable.GetId()).Order()];

    public void Dispose() => _island.Dispose();

    [Fact]
    public void Everything_is_as_it_was_after_coming_back()
    {
        var ball = _island.Put("Ball%1", new(1, -4, 2));
        var inner = _island.Put("Box%inner", Vec3.Zero);
        var outer = _island.Put("Box%outer", new(3, -4));
        // The inner box was put before its holder, so the order of creation runs against the
        // nesting. With keepWorldPose false the local numbers stay as given, and the asserts can
        // compare them.
        inner.SetParent(outer["Inside"], keepWorldPose: false);
        ball.Get<BehaviourModelBase>()!.CreatePlacementModel(PlacementStates.IdleAfterSnap);
        ball.SetParent(inner["Inside"], keepWorldPose: false);
        // This comes back as 270, which is the same turn.
        ball.LocalAngles = new(0, 0, -90);
        ball.LocalScale = new(-1, 2, 1);
        Sandbox.Find("Lamp%1")!["Bulb"].Get<Probe>()!.Value = 5;
        CameraControll.Instance.SwitchFloor(1, 6.5f, instant: true);
        _island.Run(1);

        Sandbox.Save();
        _island.ComeBack();
        _island.Run(1);

        ball = Sandbox.Find("Ball%1")!;
        Assert.Equal("Island/Floor0/Things/Box%outer/Inside/Box%inner/Inside/Ball%1", ball.Path);
        Assert.Equal(
            (new(1, -4, 2), new(0, 0, 270), new(-1, 2, 1)),
            (ball.LocalPosition, ball.LocalAngles, ball.LocalScale)
        );
        Assert.Equal(PlacementStates.IdleAfterSnap, Sandbox.StateOf(ball));
        Assert.Equal(5, Sandbox.Find("Lamp%1")!["Bulb"].Get<Probe>()!.Value);
        Near.Equal(new(6.5f, 12, -400), CameraControll.Instance.GetLocalPosition());
        Assert.False(ball.IsActive);
        Assert.DoesNotContain(_island.Logged, entry => entry.Severity == LogSeverity.Error);
    }

    [Fact]
    public void The_file_has_the_agreed_name_and_form()
    {
        // Numbers are stored with three decimals: 0.0004 becomes 0, and 0.0625, exactly halfway,
        // becomes 0.062.
        _island.Put("Ball%1", new(0.0004f, -4, 0.0625f));
        Sandbox.Save();
        BackgroundFiles.Finish();

        // GetString keeps a byte order mark that File.ReadAllText would strip, so a file that
        // starts with one fails the comparison.
        var text = Encoding.UTF8.GetString(File.ReadAllBytes($"{_island.DataFolder}/keychain-Save_Meadow.dat"));
        Assert.StartsWith(
            """
            {"Version":"7","CameraPosition":{"x":0,"y":0,"z":-400},"Floor":0,"DynamicObjects":[{"Id":"Ball%1",
            "Position":{"x":0,"y":-4,"z":0.062},"GlobalPosition":{"x":0,"y":-4,"z":0.062},"Rotation":{"x":0,"y":0,"z":0},
            "Scale":{"x":1,"y":1,"z":1},"Path":"Island/Floor0/Things"}],"ObjectsStates":[{"Id":"Ball%1","States":[{"Path":"",
            "ComponentIndex":1,"Type":"BehaviourModelBaseMicroSaveData","Json":"{\"Model\":\"IdleGround\",\"ModelParameters\":\"\"}"}]}
            """.ReplaceLineEndings(""),
            text,
            StringComparison.Ordinal
        );
    }

    [Fact]
    public void What_is_destroyed_while_saving_stays_gone_with_all_that_it_holds()
    {
        // The cake goes before the save is written and takes Ball%1 with it. A record left for
        // either would show up in Ids or as a "Load." message.
        _island.Put("Ball%1", Vec3.Zero, parent: _island.Put("Cake%1", Vec3.Zero));
        _island.Put("Ball%2", Vec3.Zero);
        Sandbox.Save();
        _island.ComeBack();

        Assert.Equal(["Ball%2"], Ids);
        Assert.False(_island.HasLogged("Load."));
    }

    [Fact]
    public void A_thing_on_a_part_that_a_state_builds_gets_its_place_and_its_own_state()
    {
        // On loading, Head exists only once the frog's state has been applied, so the hat must be
        // placed after that, and its own state and the ball must wait for the hat. Here Head is
        // made by hand, as no state has been applied yet.
        var hat = _island.Put("Hat%1", Vec3.Zero, parent: new Node("Head", _island.Put("Frog%1", Vec3.Zero)));
        hat.Get<Probe>()!.Value = 3;
        _island.Put("Ball%1", Vec3.Zero, parent: hat);
        Sandbox.Save();
        _island.ComeBack();

        Assert.EndsWith("Frog%1/Head/Hat%1/Ball%1", Sandbox.Find("Ball%1")!.Path);
        Assert.Equal(3, Sandbox.Find("Hat%1")!.Get<Probe>()!.Value);
        Assert.False(_island.HasLogged("Load."));
    }

    [Fact]
    public void Cargo_joins_an_island_seen_for_the_first_time_and_is_never_doubled()
    {
        // This id is in the default document too. Once the island's save is removed, both
        // documents offer a Ball%default, and only the ship's one at (3, 1) may remain.
        _island.Put("Ball%default", new(3, 1), _island.Deck);
        _island.Put("Box%cargo", Vec3.Zero, _island.Deck);
        Sandbox.Save();
        Assert.DoesNotContain("Box%cargo", Sandbox.Store.Load(IslandKey));

        Sandbox.Store.Remove(IslandKey);
        _island.ComeBack();

        Assert.Equal(2, Stage.FindAll<DynamicObject>().Length);
        Assert.Equal(2, _island.Deck.Children.Count);
        Assert.Equal(new(3, 1), Sandbox.Find("Ball%default")!.LocalPosition);
    }

    /// <summary>
    /// Each row replaces one document with text that cannot be used, from empty or cut off to valid
    /// JSON of the wrong shape. A lost island falls back to Ball%default, while a lost ship or
    /// sticker document costs just its own ball.
    /// </summary>
    [Theory]
    [InlineData(IslandKey, "", "Ball%cargo Ball%default Ball%sticker")]
    [InlineData(IslandKey, "{\"Version\":", "Ball%cargo Ball%default Ball%sticker")]
    [InlineData(IslandKey, """{"DynamicObjects":"Box%half"}""", "Ball%cargo Ball%default Ball%sticker")]
    [InlineData(SaveKeys.ProjectShare, "\0\0\0", "Ball%island Ball%sticker")]
    [InlineData(SaveKeys.StickersShare, "[]", "Ball%cargo Ball%island")]
    public void A_bad_document_costs_only_itself_and_a_copy_is_kept(string key, string text, string left)
    {
        FillAllThreeDocuments();
        Sandbox.Store.Save(key, text);

        _island.ComeBack();
        // Saving again writes the document anew, so the copy must have been taken by then.
        Sandbox.Save();
        BackgroundFiles.Finish();

        Assert.Equal(left, string.Join(' ', Ids));
        Assert.Equal(Ids.Length, Stage.FindAll<DynamicObject>().Length);
        var copy = PersistentRegistryType.GetPath(key) + ".damaged";
        // An empty document has nothing worth keeping, so a missing copy passes as well as an
        // empty one.
        Assert.Equal(text, File.Exists(copy) ? File.ReadAllText(copy) : "");
    }

    /// <summary>
    /// Each row spoils a good document at one spot and names the message expected for it. In the
    /// "ValueI" row the added quote breaks only the JSON held inside the state's string, and the
    /// outer document still parses.
    /// </summary>
    [Theory]
    [InlineData("Ball%1", "Gone%1", "Load. Dynamic object not created Gone%1")]
    [InlineData("Box%1)/Inside", "Box%2)/Inside", "Load. Not all dynamic objects loaded  1")]
    [InlineData("Box%1)/Inside", "Box%1", "Load. Dynamic object parent not found  Ball%1 (Box%1")]
    [InlineData("\"Rotation\":{", "\"Rotation\":5,\"Other\":{", "Load. Value skipped")]
    [InlineData("[{\"Id\":\"Box%1\",\"Position\"", "[null,{\"Id\":\"Box%1\",\"Position\"", "")]
    [InlineData("IntMicroSaveData", "System.IO.FileInfo", "Load. State micro type unknown Lamp%1 System.IO.FileInfo")]
    [InlineData("IntMicroSaveData", "BoolMicroSaveData", "Load. State micro apply state Lamp%1 Bulb")]
    [InlineData("ValueI", "\\\"ValueI", "Load. State micro type populate from json Lamp%1 IntMicroSaveData")]
    [InlineData("\"Bulb\"", "\"Wick\"", "Load. State loading object child not found Lamp%1 Wick")]
    [InlineData(
        "\"ComponentIndex\":0",
        "\"ComponentIndex\":-1",
        "Load. State micro component index not found Lamp%1 -1"
    )]
    public void What_cannot_be_applied_is_logged_and_the_rest_loads(string from, string to, string message)
    {
        _island.Put("Ball%1", Vec3.Zero, _island.Put("Box%1", Vec3.Zero)["Inside"]);
        Sandbox.Save();
        Sandbox.Store.Save(IslandKey, Sandbox.Store.Load(IslandKey).Replace(from, to));

        _island.ComeBack();

        Assert.True(_island.HasLogged(message), string.Join('\n', _island.Logged));
        // The box keeps its record in each row, so it must load and reach its state whatever
        // became of the rest.
        Assert.Equal(PlacementStates.IdleGround, Sandbox.StateOf(Sandbox.Find("Box%1")!));
    }

    [Theory]
    [InlineData("(Box%1)/Inside")]
    [InlineData("Island/Floor0/Cupboard")]
    public void A_thing_whose_holder_is_gone_comes_down_where_it_was_last_seen(string holder)
    {
        var box = _island.Put("Box%1", new(4, 2));
        _island.Put("Ball%1", new(4, 2), box["Inside"]);
        Sandbox.Save();
        // The holder must be replaced first, because the next line renames Box%1 everywhere and
        // this text would no longer be found. The first row therefore ends up as (Gone%1)/Inside.
        var text = Sandbox.Store.Load(IslandKey).Replace("(Box%1)/Inside", holder);
        Sandbox.Store.Save(IslandKey, text.Replace("Box%1", "Gone%1"));

        _island.ComeBack();

        var ball = Sandbox.Find("Ball%1")!;
        Assert.Equal((Sandbox.Things, PlacementStates.IdleGround), (ball.Parent, Sandbox.StateOf(ball)));
        Near.Equal(new(4, Sandbox.GroundTop), ball.Position.XY);
    }

    [Fact]
    public void No_mutated_document_crashes_the_game_or_its_next_save()
    {
        FillAllThreeDocuments();
        _island.Put("Doll%1", Vec3.Zero, _island.Put("Box%1", Vec3.Zero)["Inside"]);
        Sandbox.Save();
        // Because the pattern has a capturing group, Split returns the matches too: words stand at
        // odd indices, punctuation at even ones. Range(0, Length / 2) * 2 + 1 therefore picks a
        // word.
        var tokens = System.Text.RegularExpressions.Regex.Split(Sandbox.Store.Load(IslandKey), @"([\w%.()/-]+)");
        string[] junk =
        [
            "",
            "null",
            "-1",
            "1e999",
            "3e38",
            "NaN",
            "2147483648",
            "(",
            "(Doll%1)",
            "[",
            "\0",
            .. typeof(PlacementStates).GetFields().Select(field => (string)field.GetValue(null)!),
        ];
        // Every fourth round, 75 of 300, aims at one of these, because a pick among all words
        // would seldom hit a placement state.
        var states = Enumerable.Range(0, tokens.Length).Where(i => tokens[i] == PlacementStates.IdleGround).ToArray();

        for (var round = 0; round < 300; round++)
        {
            var mutated = tokens.ToArray();
            mutated[round % 4 == 0 ? states[Rng.Range(0, states.Length)] : Rng.Range(0, tokens.Length / 2) * 2 + 1] =
                junk[Rng.Range(0, junk.Length)];
            // Copying one word over another gives faults that junk cannot, such as two things with
            // one id.
            mutated[Rng.Range(0, tokens.Length / 2) * 2 + 1] = tokens[Rng.Range(0, tokens.Length / 2) * 2 + 1];

            // The modules alone, since the routine's memory sweep is too slow to repeat this often.
            new LoadModuleBase().DestroyDynamicObjects();
            _island.Step();
            CharacterSelection.Instance.PreAction();
            new FullLoadModule().Load(string.Concat(mutated));
            _island.Step(3);
            Array.ForEach(Stage.FindAll<InteractableObject>(), part => part.PreSave());
            Assert.Equal("7", RecordJson.Read<SaveData>(new FullSaveModule().BuilSaveJson()).Version);
        }
    }

    [Fact]
    public void A_missing_holder_or_tray_leaves_what_is_stored()
    {
        FillAllThreeDocuments();
        // The cargo goes with the deck, so a ship document written now would lack it. Finding
        // Ball%cargo there proves that the save left the document alone. Destroying Ball%island
        // below serves the same purpose for the island.
        _island.Deck.DestroyNow();
        Sandbox.Save();
        Assert.True(_island.HasLogged("Save. ProjectShareSaveManager not found"));
        Assert.Contains("Ball%cargo", Sandbox.Store.Load(SaveKeys.ProjectShare));

        CharacterSelection.Instance.DestroyNow();
        Sandbox.Find("Ball%island")!.DestroyNow();
        Assert.Equal("Context=[Target, Saving Meadow]", Assert.Single(_island.ExpectExceptions(Sandbox.Save)).Message);
        Assert.Contains("Ball%island", Sandbox.Store.Load(IslandKey));
    }

    [Fact]
    public void A_part_that_fails_costs_neither_a_save_nor_a_load_anything_else()
    {
        _island.Put("Wreck%1", Vec3.Zero);
        _island.Put("Ball%1", Vec3.Zero);
        _island.Put("Ball%cargo", Vec3.Zero, _island.Deck);

        // Wreck throws in PreSave and in PostSave, which makes two, and once more in PostLoad.
        Assert.Equal(2, _island.ExpectExceptions(Sandbox.Save).Count);
        Assert.Single(_island.ExpectExceptions(() => _island.ComeBack()));

        Assert.Equal(["Ball%1", "Ball%cargo", "Wreck%1"], Ids);
    }

    /// <summary>
    /// FillAllThreeDocuments also stores a version 7 save for Meadow, yet the last two rows expect
    /// HasSaves to be false, so one island with another version, or none, costs that save too.
    /// Unreadable text does not count as another version.
    /// </summary>
    [Theory]
    [InlineData("""{"Version":"7"}""", true)]
    [InlineData("unreadable", true)]
    [InlineData("""{"Version":"6"}""", false)]
    [InlineData("{}", false)]
    public void An_update_resets_islands_of_another_version_but_never_the_stickers(string harbour, bool kept)
    {
        FillAllThreeDocuments();
        Sandbox.Store.Save("Save_Harbour", harbour);

        SaveLoadRoutineBase.ResetSavesByVersion("7");

        Assert.Equal(kept, SaveLoadRoutineBase.HasSaves());
        Assert.True(Sandbox.Store.Exist(SaveKeys.StickersShare));
    }

    [Fact]
    public void Authoring_documents_come_back_from_the_store_and_from_files()
    {
        var home = Environment.CurrentDirectory;
        // Files are reached from the current directory, so it is moved into the sandbox. The
        // setting belongs to the whole process, and finally restores it even when an assert fails.
        Environment.CurrentDirectory = _island.DataFolder;
        try
        {
            _island.Put("Box%1", Vec3.Zero);
            new DefaultEditorRoutine(Sandbox.World).Save();
            new EditorRegistrySaveModule().Save();
            foreach (
                var module in new LoadModuleBase[]
                {
                    new EditorLoadModule(Sandbox.World, "Default"),
                    new EditorRegistryLoadModule(),
                }
            )
            {
                // The world is emptied before each load, so the box can only come from the module
                // under test.
                SaveLoadRoutineBase.CleanWorld();
                Assert.Empty(Ids);
                Assert.Equal(LoadResult.JsonLoaded, module.Load());
                Assert.Equal(["Box%1"], Ids);
            }
        }
        finally
        {
            Environment.CurrentDirectory = home;
        }
    }

    private void FillAllThreeDocuments()
    {
        // One ball for each document, named after it, so the ids left after a load tell which
        // document was lost.
        _island.Put("Ball%island", Vec3.Zero);
        _island.Put("Ball%cargo", Vec3.Zero, _island.Deck);
        _island.Put("Ball%sticker", Vec3.Zero, _island.Book);
        Sandbox.Save();
    }

    private sealed class Wreck : InteractableObject
    {
        public override void PreSave() => throw new InvalidOperationException();

        public override void PostSave() => throw new InvalidOperationException();

        public override void PostLoad() => throw new InvalidOperationException();
    }
}
