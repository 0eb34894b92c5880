namespace Marrowvale.Playing;

/// <summary>One command of the workbench, with its options and its action.</summary>
internal interface IWorkbenchCommand
{
    Command Describe();
}
