/*
 * Finds the root folder by climbing from the program's own folder until one holds Marrowvale.slnx,
 * so the working directory plays no part; passing the top of the drive throws.
 */
namespace Marrowvale.Workbench;

/// <summary>The source that this tool was built from.</summary>
internal static class Repository
{
    public static string Root
    {
        get
        {
            var folder = new DirectoryInfo(AppContext.BaseDirectory);
            while (!File.Exists(Path.Combine(folder.FullName, "Marrowvale.slnx")))
            {
                folder = folder.Parent ?? throw new WorkbenchException("This works only inside the repository.");
            }
            return folder.FullName;
        }
    }
}
