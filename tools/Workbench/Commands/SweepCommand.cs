namespace Marrowvale.Workbench.Commands;

/// <summary>"sweep --world NAME --floor N": finds where a thing that is let go would be lost behind the scenery.</summary>
internal sealed class SweepCommand : IWorkbenchCommand
{
    private const float MostOutOfSight = 0.01f;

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
            "Let things go all along a floor, and name those that are lost to sight or touch."
        )
        {
            world,
            floor,
            step,
        };
        command.SetAction(line =>
            IsClean(line.GetRequiredValue(world), line.GetValue(floor), line.GetValue(step)) ? 0 : 1
        );
        return command;
    }

    private static bool IsClean(string world, int? only, float step)
    {
        using var play = Playtest.OnIsland(world);
        var faults = 0;
        for (var floor = 0; floor < Playtest.View.Floorer.m_FloorRects.Count; floor++)
        {
            if (floor == (only ?? floor))
            {
                play.JumpToFloor(floor);
                faults += Report($"{world}, floor {floor}", Sweep.Over(play, step, Sweep.Heights)) ? 0 : 1;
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
        return lost == 0 && hidden < landings.Count * MostOutOfSight;
    }
}
