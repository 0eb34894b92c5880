/*
 * Plays one world with a row of seeds and prints a line for each seed that gets through. Describe
 * reads the options and loops over the seeds; Play hands the learning world to its own monkey and
 * all others to the island monkey.
 */
namespace Marrowvale.Workbench.Commands;

/// <summary>"monkey --world NAME --seed N --minutes M": wild play in game time, without a window.</summary>
internal sealed class MonkeyCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var world = new Option<string>("--world") { Description = "An island, or \"learning\".", Required = true };
        var seed = new Option<int>("--seed")
        {
            Description = "The same seed plays the same game.",
            DefaultValueFactory = _ => 1,
        };
        var seeds = new Option<int>("--seeds")
        {
            Description = "How many seeds in a row to play.",
            DefaultValueFactory = _ => 1,
        };
        var minutes = new Option<double>("--minutes")
        {
            Description = "Game time for each seed.",
            DefaultValueFactory = _ => 1,
        };
        var command = new Command("monkey", "Play as a wild child would, and fail if anything breaks.")
        {
            world,
            seed,
            seeds,
            minutes,
        };
        command.SetAction(line =>
        {
            // Seed 5 with 3 seeds plays 5, 6 and 7. An exception from Play ends the loop, so a
            // line appears only for a seed that got through, and later seeds are not played.
            foreach (var each in Enumerable.Range(line.GetValue(seed), line.GetValue(seeds)))
            {
                var sights = Play(line.GetRequiredValue(world), each, line.GetValue(minutes));
                Console.WriteLine($"{line.GetValue(world)}, seed {each}: nothing broke.{sights}");
            }
        });
        return command;
    }

    /// <summary>
    /// Only the learning monkey reports what it saw; the text starts with a space because it
    /// follows the printed sentence.
    /// </summary>
    private static string Play(string world, int seed, double minutes)
    {
        if (world == LearningMonkey.World)
        {
            return $" It saw: {string.Join(", ", LearningMonkey.Play(seed, minutes))}.";
        }
        IslandMonkey.Play(world, seed, minutes);
        return "";
    }
}
