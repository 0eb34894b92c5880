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
catch (Exception error) when (error is WorkbenchException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
