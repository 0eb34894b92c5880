namespace Marrowvale.Game.Runtime;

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
