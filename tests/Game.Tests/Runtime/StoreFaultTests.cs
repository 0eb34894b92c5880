using System.Diagnostics;

namespace Marrowvale.Game.Tests.Runtime;

public sealed class StoreFaultTests
{
    private const string Key = "Save_Meadow";
    private const int Lanes = 4;
    private const int KillsInEachLane = 25;

    [Fact]
    public async Task A_hundred_kills_in_mid_save_each_leave_a_whole_document()
    {
        using var world = new TestWorld();
        var found = await Task.WhenAll(
            Enumerable.Range(0, Lanes).Select(lane => KillOverAndOver($"{world.DataFolder}/{lane}", lane))
        );

        var documents = found.SelectMany(lane => lane).ToArray();
        Assert.Equal(Lanes * KillsInEachLane, documents.Length);
        Assert.All(documents, text => Assert.True(text == Document(0) || text == Document(1)));
    }

    [Theory]
    [InlineData("full")]
    [InlineData("unwritable")]
    public void A_write_that_fails_is_logged_and_the_old_save_stays(string fault)
    {
        using var world = new TestWorld();
        var store = new PersistentRegistryType();
        store.Save(Key, "old");
        BackgroundFiles.Finish();

        // Permissions do not stop an administrator, so the new file's own name is blocked instead.
        var unfinished = PersistentRegistryType.GetPath(Key) + ".writing";
        _ = fault == "full" ? File.CreateSymbolicLink(unfinished, "/dev/full") : Directory.CreateDirectory(unfinished);
        store.Save(Key, "new");
        BackgroundFiles.Finish();

        Assert.Equal("old", store.Load(Key));
        Assert.Contains(world.Logged, entry => entry.Severity == LogSeverity.Error);
    }

    /// <summary>The child process: saves two documents in turn until it is killed, or its parent is gone.</summary>
    internal static void SaveForever(string folder)
    {
        DataFolder.Open(folder);
        var store = new PersistentRegistryType();
        var parentGone = Task.Run(Console.In.Read);
        string[] documents = [Document(0), Document(1)];
        for (var turn = 0; !parentGone.IsCompleted; turn++)
        {
            store.Save(Key, documents[turn % 2]);
            BackgroundFiles.Finish();
            if (turn == 0)
            {
                Console.WriteLine("saving");
            }
        }
    }

    private static string Document(int which) =>
        $$"""{"Version":"{{new string((char)('a' + which), 100_000 + which * 200_000)}}"}""";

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
            await child.WaitForExitAsync();
            found.Add(await File.ReadAllTextAsync($"{folder}/keychain-{Key}.dat"));
        }

        return found;
    }
}
