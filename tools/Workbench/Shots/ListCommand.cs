/*
 * Prints the name of each target that Targets.Matching finds, one to a line, with "*" standing in
 * for a missing pattern. The lookup runs when the command is invoked, not when it is described.
 */
namespace Marrowvale.Workbench.Shots;

/// <summary>"list": the names that "shot" takes.</summary>
internal sealed class ListCommand : IWorkbenchCommand
{
    public Command Describe()
    {
        var pattern = new Argument<string>("pattern") { DefaultValueFactory = _ => "*" };
        var command = new Command("list", "Print every target, or those that match a pattern.") { pattern };
        command.SetAction(line =>
            Targets.Matching([line.GetRequiredValue(pattern)]).ForEach(target => Console.WriteLine(target.Name))
        );
        return command;
    }
}
