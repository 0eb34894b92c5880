/*
 * Loads saved islands after SaveDamage has spoilt some of their values, and checks that the
 * unharmed things are still there. Play writes damaged copies into a temporary folder, opens the
 * game on them, and then runs, leaves and returns to show that the island still works.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

/// <summary>Real islands with bad values in about a fifth of their records.</summary>
public sealed class DamagedSaveTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Islands", "Everywhere", "Saves");

    /// <summary>One island of each world.</summary>
    public static TheoryData<string> Islands =>
        new(Directory.GetDirectories(Folder, "*-1").Order().Select(Path.GetFileName)!);

    [Theory]
    [MemberData(nameof(Islands))]
    public void A_bad_value_costs_no_more_than_the_thing_that_it_belongs_to(string save) => Play(save, seed: 1);

    /// <summary>
    /// Takes the seed as a parameter, so that other damage can be tried on the same save.
    /// </summary>
    internal static void Play(string save, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("marrowvale-damaged-").FullName;
        try
        {
            // One instance goes through all the files, so Unharmed covers the whole island.
            var damage = new SaveDamage(new Random(seed));
            foreach (var file in Directory.GetFiles(Path.Combine(Folder, save)))
            {
                File.WriteAllText(Path.Combine(folder, Path.GetFileName(file)), damage.Apply(File.ReadAllText(file)));
            }

            using var play = Playtest.FromSaves(folder, world: save.Split('-')[0]);
            Assert.DoesNotContain(play.Logged, entry => entry.Message.StartsWith("Load. Document"));
            var there = Stage.FindAll<DynamicObject>(includeInactive: true).Select(thing => thing.GetId()).ToHashSet();
            // Only missing things count; extra ones do not fail the test.
            Assert.Equal([], damage.Unharmed.Except(there));
            play.Run(2);
            play.LeaveAndComeBack();
            play.Run(1);
        }
        finally
        {
            // The game is disposed when the try block ends, before its folder is deleted.
            Directory.Delete(folder, recursive: true);
        }
    }
}
