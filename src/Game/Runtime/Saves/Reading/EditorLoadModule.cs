/*
 * Picks the .txt file whose name sorts last in an authoring folder and hands its text to the
 * inherited Load, which parses and applies it.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Authoring: loads the newest file that an <see cref="EditorSaveModule"/> wrote.</summary>
public class EditorLoadModule(string world, string path) : FullLoadModule
{
    private readonly string m_World = world;
    private readonly string m_Path = path;

    public override LoadResult Load()
    {
        try
        {
            // Newest means greatest by ordinal name, not by file time; an empty folder gives null.
            var newest = Directory.GetFiles(AuthoringFolder(m_World, m_Path), "*.txt").Max(StringComparer.Ordinal);
            return newest is null ? LoadResult.JsonNotExist : Load(File.ReadAllText(newest));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return LoadResult.JsonNotExist;
        }
    }
}
