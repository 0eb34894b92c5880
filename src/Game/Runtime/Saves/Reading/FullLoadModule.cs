namespace Marrowvale.Game.Runtime;

/// <summary>The base of the modules that load a whole island; they differ in where the document comes from.</summary>
public class FullLoadModule : LoadModuleBase;

/// <summary>Loads an island as it is on a first visit, from the newest of its default states.</summary>
public class DefaultLoadModule(string world) : FullLoadModule
{
    private const string m_Path = "Default";

    private readonly string m_World = world;

    public override LoadResult Load()
    {
        var newest = Catalog
            .Paths<TextResource>($"Save/{m_World}/{m_Path}")
            .MaxBy(Catalog.NameOf, StringComparer.Ordinal);
        return newest is null ? LoadResult.JsonNotExist : Load(Catalog.LoadText(newest));
    }
}

/// <summary>Authoring: loads the newest file that an <see cref="EditorSaveModule"/> wrote.</summary>
public class EditorLoadModule(string world, string path) : FullLoadModule
{
    private readonly string m_World = world;
    private readonly string m_Path = path;

    public override LoadResult Load()
    {
        try
        {
            var newest = Directory.GetFiles(AuthoringFolder(m_World, m_Path), "*.txt").Max(StringComparer.Ordinal);
            return newest is null ? LoadResult.JsonNotExist : Load(File.ReadAllText(newest));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return LoadResult.JsonNotExist;
        }
    }
}

/// <summary>Authoring: loads the snapshot that an <see cref="EditorRegistrySaveModule"/> stored.</summary>
public class EditorRegistryLoadModule : FullLoadModule
{
    public override LoadResult Load() => Load(Store.Load(SaveKeys.FullSave));
}

/// <summary>Loads an island as the child left it.</summary>
public class ReleaseLoadModule(string world) : FullLoadModule
{
    private readonly string m_World = world;

    public override LoadResult Load() => Load(Store.Load(SaveKeys.Island(m_World)));
}
