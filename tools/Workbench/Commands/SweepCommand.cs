/*
 * Checks floor by floor that toys let go stay in sight and reach, and that toys on holders can be
 * taken. One IsClean runs the two sweeps, and the other opens the island and calls the given sweep
 * on each floor asked for. The Report methods print what went wrong and decide whether a floor
 * passes. Both sweeps run even if the first finds faults, so one call shows them all.
 */
namespace Marrowvale.Workbench.Commands;

/// <summary>"sweep --world NAME --floor N": finds where a child would lose what it lets go, or not get it back.</summary>
internal sealed class SweepCommand : IWorkbenchCommand
{
    /// <summary>
    /// The share of things that may be hidden must stay below this: of 250 things, 2 pass and 3
    /// fail.
    /// </summary>
    private const float MostOutOfSight = 0.01f;
    private const int ToysEach = 8;

    public Command Describe()
    {
        var world = new Option<string>("--world") { Description = "An island, by any of its names.", Required = true };
        var floor = new Option<int?>("--floor") { Description = "One floor, if not all; 0 is the lowest." };
        var step = new Option<float>("--step")
        {
            Description = "Units between one place and the next.",
            DefaultValueFactory = _ => 1,
        };
        var command = new Command(
            "sweep",
            "Let things go all along a floor and on its holders, and name those that are lost to sight or touch."
        )
        {
            world,
            floor,
            step,
        };
        // The exit code is 0 only if both sweeps pass.
        command.SetAction(line =>
            IsClean(line.GetRequiredValue(world), line.GetValue(floor), line.GetValue(step)) ? 0 : 1
        );
        return command;
    }

    /// <summary>Either sweep uses up the toys, so each has the island to itself.</summary>
    private static bool IsClean(string world, int? floor, float step) =>
        IsClean(world, floor, (place, play) => Report(place, Sweep.Over(play, step, Sweep.Heights)))
        & IsClean(world, floor, (place, play) => Report(place, HolderSweep.Over(play, ToysEach)));

    private static bool IsClean(string world, int? only, Func<string, Playtest, bool> sweep)
    {
        using var play = Playtest.OnIsland(world);
        // With no floor given, both comparisons with null are false and the check lets it through.
        if (only < 0 || only >= Playtest.View.Floorer.m_FloorRects.Count)
        {
            throw new WorkbenchException($"{world} has no floor {only}.");
        }
        var faults = 0;
        for (var floor = 0; floor < Playtest.View.Floorer.m_FloorRects.Count; floor++)
        {
            // With no floor given, the loop's floor is compared with itself, so each one is swept.
            if (floor == (only ?? floor))
            {
                play.JumpToFloor(floor);
                // Faulty floors are counted and the loop goes on, so the later floors are reported
                // too.
                faults += sweep($"{world}, floor {floor}", play) ? 0 : 1;
            }
        }
        return faults == 0;
    }

    private static bool Report(string place, List<Landing> landings)
    {
        var lost = landings.Count(it => !it.IsInReach);
        var hidden = landings.Count(it => it.IsOutOfSight);
        foreach (var landing in landings.Where(it => !it.IsInReach || it.IsOutOfSight))
        {
            Console.WriteLine($"  {landing}");
        }
        Console.WriteLine($"{place}: of {landings.Count} things, {lost} out of reach, {hidden} out of sight.");
        // Nothing may be out of reach, though a few things may be hidden. A floor without landings
        // fails, since 0 is not less than 0.
        return lost == 0 && hidden < landings.Count * MostOutOfSight;
    }

    /// <summary>
    /// Here a single stuck thing fails the floor, while a floor with nothing in holders passes.
    /// </summary>
    private static bool Report(string place, List<HeldThing> held)
    {
        var stuck = held.FindAll(thing => !thing.IsTaken);
        stuck.ForEach(thing => Console.WriteLine($"  {thing}"));
        Console.WriteLine(
            $"{place}: of {held.Count} things in holders, {stuck.Count} are not taken where they are seen."
        );
        return stuck.Count == 0;
    }
}
