/*
 * Loads the stored islands with the present code and checks that things, their states and their
 * places survive. The main theory reads the records straight from the files, compares them with
 * the loaded stage, saves again and compares the states in both sets of documents. Two smaller
 * tests look at single things whose place matters.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

/// <summary>
/// Islands as an earlier build left them. Every later build must load them, so they are never made again.
/// </summary>
public sealed class OldSaveTests
{
    /// <summary>
    /// Log lines and records of props that have been moved, renamed or removed since. A thing that a child can carry is
    /// never among them.
    /// </summary>
    private static readonly string[] Retired = [];

    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Islands", "Everywhere", "Saves");

    /// <summary>
    /// Every folder is a case, so a new save needs no code. The part of its name before the first
    /// hyphen is the world: WitchHouse-1 belongs to WitchHouse.
    /// </summary>
    public static TheoryData<string> Saves => new(Directory.GetDirectories(Folder).Order().Select(Path.GetFileName)!);

    [Theory]
    [MemberData(nameof(Saves))]
    public void An_island_left_long_ago_is_found_with_everything_in_it(string save)
    {
        var folder = Path.Combine(Folder, save);
        using var play = Playtest.FromSaves(folder, world: save.Split('-')[0]);
        var then = Documents(folder);
        var things = Stage
            .FindAll<DynamicObject>(includeInactive: true)
            .Where(thing => !thing.IsDoomed)
            .ToLookup(thing => thing.GetId());
        // A record is lost when its id fits no thing or more than one, or when it had a path but
        // its thing now has no parent.
        var lost = then.SelectMany(document => document.DynamicObjects)
            .Where(record =>
                things[record.Id].ToList() is not [var thing] || (thing.Node.Parent is null && record.Path.Length > 0)
            )
            .Select(record => record.Id)
            .ToList();

        play.SaveNow();
        // Documents reads the files just below, so the writing in the background must be done
        // first.
        BackgroundFiles.Finish();

        var complaints = play.Logged.Select(entry => entry.Message).Where(line => line.StartsWith("Load."));
        // Only states that are no longer saved count; new ones are welcome.
        var forgotten = StatesIn(then).Except(StatesIn(Documents(play.DataFolder)));
        Assert.Equal([], lost);
        // Retired can excuse log lines and states, but lost things are compared without it.
        Assert.Equal([], complaints.Concat(forgotten).Where(text => !Array.Exists(Retired, text.Contains)));
    }

    /// <summary>The ground reached on behind the props then.</summary>
    [Theory]
    [InlineData("Gardens-1", "GardenStone%Gardens_22")]
    [InlineData("RevazarErozavo-1", "Soap%RevazarErozavo_24")]
    [InlineData("WitchHouse-1", "ClockworkMouse%WitchHouse_39")]
    public void What_was_lost_behind_a_prop_comes_out_before_it(string save, string thing)
    {
        using var play = Playtest.FromSaves(Path.Combine(Folder, save), world: save.Split('-')[0]);
        play.Run(1);
        Assert.True(play.CanTouch(thing));
    }

    [Fact]
    public void A_fish_still_hangs_on_the_hook()
    {
        using var play = Playtest.FromSaves(Path.Combine(Folder, "Vikings-9"), world: Worlds.SkySailorVillage);
        // Asks right after loading, so the fish must hang there from the save and not through any
        // later play.
        Assert.True(play.Find("Pufferfish%1810116007_12").IsInside("FishingRod"));
    }

    /// <summary>
    /// Only the keychain files hold these documents; other files in the folder are not parsed.
    /// </summary>
    private static List<SaveData> Documents(string folder) =>
        [.. Directory.GetFiles(folder, "keychain-*.dat").Select(File.ReadAllText).Select(RecordJson.Read<SaveData>)];

    /// <summary>
    /// The text names a state by thing, path, index and type but leaves out its value, so a changed
    /// value goes unnoticed.
    /// </summary>
    private static IEnumerable<string> StatesIn(List<SaveData> documents) =>
        from document in documents
        from thing in document.ObjectsStates
        from state in thing.States
        select $"{thing.Id}/{state.Path} {state.ComponentIndex} {state.Type}";
}
