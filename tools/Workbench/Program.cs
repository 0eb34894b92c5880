using Marrowvale.Content.Building;
using Marrowvale.Workbench;

var root = new RootCommand("Pictures of the game's content, and measurements of its speed.");
foreach (var command in Implementations.Of<IWorkbenchCommand>())
{
    root.Add(command.Describe());
}
try
{
    return root.Parse(args).Invoke(new InvocationConfiguration { EnableDefaultExceptionHandler = false });
}
catch (Exception error) when (OneLineFor(error) is { } line)
{
    Console.Error.WriteLine(line);
    return 1;
}

// What can be mended from its message alone may come wrapped, by the engine or by another thread. Drawings that make no
// sense are format exceptions.
static string? OneLineFor(Exception? error) =>
    error
        is null
            or WorkbenchException
            or ContentException
            or FormatException
            or IOException
            or UnauthorizedAccessException
        ? error?.Message
        : OneLineFor(error.InnerException);
