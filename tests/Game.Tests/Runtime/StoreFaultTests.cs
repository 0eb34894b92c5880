/*
 * Breaks saves at chosen or random moments and checks that the two documents changed by a swap are
 * stored together or not at all. Two tests use a TestDisk that refuses changes or runs out of
 * room; the third starts child processes that run SaveForever and kills them. Places and
 * KillOverAndOver turn what is found into short texts, so a half-done save shows up as an
 * unexpected one.
 */
using System.Diagnostics;
using System.Text;

namespace Marrowvale.Game.Tests.Runtime;

/// <summary>Saves that move one ball onto the ship and another ashore, on disks that fail.</summary>
public sealed class StoreFaultTests : IDisposable
{
    private const int Lanes = 4;
    private const int KillsInEachLane = 5;
    private const string Aboard = "Ball%aboard";
    private const string Ashore = "Ball%ashore";

    private static readonly string[] Keys = [SaveKeys.ProjectShare, SaveKeys.Island(Sandbox.World)];

    private readonly Sandbox _island = new();

    public void Dispose() => _island.Dispose();

    [Fact]
    public void A_save_that_stops_anywhere_leaves_each_thing_in_one_place()
    {
        var places = new HashSet<string>();
        // Each round lets one more disk change through before the failure. The loop takes at least
        // 15 rounds and ends only after both outcomes have been seen.
        for (var changes = 0; places.Count < 2 || changes < 15; changes++)
        {
            SaveBeforeAndAfterTheSwap(disk => disk.ChangesLeft = changes);

            _island.ComeBack(killed: true);

            places.Add(Places());
        }

        // The holder of the ball first aboard is named first: "Deck Things" is the state before
        // the swap, "Things Deck" the one after. The same name twice would mean half a save.
        Assert.Equal(["Deck Things", "Things Deck"], places.Order());
    }

    [Fact]
    public void A_disk_that_takes_only_the_smaller_file_takes_neither_until_there_is_room()
    {
        // The limit is one short of the stored island document, so the smaller ship document would
        // still fit alone. It is measured when the helper calls this, after the first save.
        SaveBeforeAndAfterTheSwap(disk => disk.Room = Sandbox.Store.Load(SaveKeys.Island(Sandbox.World)).Length - 1);
        Assert.Single(_island.Logged, entry => entry.Severity == LogSeverity.Error);

        // The map, and whatever else reads in this run, sees the newer save.
        SaveLoadRoutineBase.CleanWorld();
        _island.Step();
        new SinglePlayerRoutine(Sandbox.World).Load();
        Assert.Equal("Things Deck", Places());

        _island.ComeBack(killed: true);
        Assert.Equal("Deck Things", Places());

        SaveBeforeAndAfterTheSwap(disk => disk.Room = 10);
        _island.Disk.Room = int.MaxValue;
        // No further Save is called, so the failed write must be tried again by itself once there
        // is room.
        _island.Run(6);
        _island.ComeBack(killed: true);
        Assert.Equal("Things Deck", Places());
    }

    [Fact]
    public async Task Twenty_killed_games_leave_each_thing_in_one_place()
    {
        var found = await Task.WhenAll(
            Enumerable.Range(0, Lanes).Select(lane => KillOverAndOver($"{_island.DataFolder}/{lane}", lane))
        );

        // Assert.All passes on an empty list, so the number of results is checked first.
        Assert.Equal(Lanes * KillsInEachLane, found.Sum(lane => lane.Count));
        Assert.All(found.SelectMany(lane => lane), places => Assert.Equal("Ball%1", places));
    }

    /// <summary>The child process: moves a ball from one document to the other until it is killed.</summary>
    internal static void SaveForever(string folder)
    {
        DataFolder.Open(folder);
        var store = new PersistentRegistryType();
        // The parent writes nothing to this pipe, so Read returns only when it closes, and the
        // child does not outlive the test run.
        var parentGone = Task.Run(Console.In.Read);
        for (var turn = 0; !parentGone.IsCompleted; turn++)
        {
            var ball = turn % 2;
            store.SaveTogether(() =>
            {
                store.Save(Keys[ball], "Ball%1");
                // The padding makes each write longer, so a kill is more likely to land inside
                // one. The reader trims it off.
                store.Save(Keys[1 - ball], new string(' ', 100_000));
            });
            BackgroundFiles.Finish();
            // After the first turn both files exist, so the parent may kill from here on and still
            // find something to read.
            if (turn == 0)
            {
                Console.WriteLine("saving");
            }
        }
    }

    private void SaveBeforeAndAfterTheSwap(Action<TestDisk> fail)
    {
        SaveLoadRoutineBase.CleanWorld();
        var aboard = _island.Put(Aboard, Vec3.Zero, _island.Deck);
        var ashore = _island.Put(Ashore, Vec3.Zero);
        Sandbox.Save();
        BackgroundFiles.Finish();

        aboard.SetParent(Sandbox.Things);
        ashore.SetParent(_island.Deck);
        // The first save is already on disk here, so the fault hits only the second one and there
        // is an older state to fall back on.
        fail(_island.Disk);
        Sandbox.Save();
        BackgroundFiles.Finish();
    }

    private static string Places()
    {
        Assert.Equal(2, Stage.FindAll<DynamicObject>().Length);
        return $"{Sandbox.Find(Aboard)!.Parent!.Name} {Sandbox.Find(Ashore)!.Parent!.Name}";
    }

    private static string Content(string path) => Encoding.UTF8.GetString(BackgroundFiles.Read(path)!);

    private static async Task<List<string>> KillOverAndOver(string folder, int seed)
    {
        var chance = new Random(seed);
        var found = new List<string>();
        for (var i = 0; i < KillsInEachLane; i++)
        {
            string[] arguments = [typeof(Program).Assembly.Location, Program.SaveForever, folder];
            using var child = Process.Start(
                new ProcessStartInfo("dotnet", arguments)
                {
                    RedirectStandardInput = true,
                    RedirectStandardOutput = true,
                }
            )!;
            Assert.Equal("saving", await child.StandardOutput.ReadLineAsync());
            await Task.Delay(chance.Next(15));
            child.Kill();
            // Kill does not wait for the process to end, so the files are read only after its
            // exit.
            await child.WaitForExitAsync();
            found.Add(string.Concat(Keys.Select(key => Content($"{folder}/keychain-{key}.dat"))).Trim());
        }

        return found;
    }
}
