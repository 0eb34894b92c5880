using System.Text;

namespace Marrowvale.Game.Runtime;

/// <summary>Template names with their paths below the template folder, in the order they are searched.</summary>
public class TemplatesManagerData
{
    public OrderedDictionary<string, string> Keys = [];
}

/// <summary>The form of both list resources.</summary>
public class TemplatesManagerSaveData
{
    public List<string> Values = [];
}

/// <summary>Finds the template of a movable object by its name, and keeps it for the rest of the visit.</summary>
public class TemplatesManager : AdvancedBehaviour_Old
{
    private const string Folder = "Templates";
    private const string NamesList = Folder + "/TemplateKeys";
    private const string PathsList = Folder + "/TemplateValues";

    public static TemplatesManager Instance = null!;

    private readonly Dictionary<string, Template> m_Loaded = [];
    private readonly TemplatesManagerData m_Available = new();

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        Load();
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>The first listed template whose name contains the one asked for.</summary>
    public Template? GetTemplate(string name)
    {
        if (m_Loaded.TryGetValue(name, out var template) || name.Length == 0)
        {
            return template;
        }

        var path = m_Available.Keys.FirstOrDefault(entry => entry.Key.Contains(name, StringComparison.Ordinal)).Value;
        template = path is null ? null : Catalog.Load<Template>($@"{Folder}\{path}");
        if (template is not null)
        {
            m_Loaded[name] = template;
        }

        return template;
    }

    public void Clear() => m_Loaded.Clear();

    public IReadOnlyDictionary<string, string> GetAvailableTemplates() => m_Available.Keys;

    public void Load()
    {
        m_Available.Keys.Clear();
        foreach (var (name, path) in ReadList(NamesList).Zip(ReadList(PathsList)))
        {
            m_Available.Keys[name] = path;
        }
    }

    /// <summary>Serves the two lists from whatever templates the catalog holds when they are first read.</summary>
    public static void PublishLists()
    {
        Catalog.AddText(NamesList, () => WriteList(Survey().Keys));
        Catalog.AddText(PathsList, () => WriteList(Survey().Values));
    }

    /// <summary>Authoring: lists the templates that the catalog holds now.</summary>
    public void BuildList() => m_Available.Keys = Survey();

    /// <summary>Authoring: writes the two lists as text files below a resource folder.</summary>
    public void Save(string resourceFolder)
    {
        Directory.CreateDirectory($"{resourceFolder}/{Folder}");
        File.WriteAllText($"{resourceFolder}/{NamesList}.txt", WriteList(m_Available.Keys.Keys), Encoding.ASCII);
        File.WriteAllText($"{resourceFolder}/{PathsList}.txt", WriteList(m_Available.Keys.Values), Encoding.ASCII);
    }

    /// <summary>The templates in subfolders, shorter names first so that "Apple" never finds "ApplePie".</summary>
    private static OrderedDictionary<string, string> Survey()
    {
        var found = new OrderedDictionary<string, string>();
        var paths = Catalog
            .Paths<Template>(Folder)
            .Select(path => path[(Folder.Length + 1)..])
            .Where(path => path.Contains('/'));
        foreach (var path in paths.OrderBy(path => Catalog.NameOf(path).Length))
        {
            found[Catalog.NameOf(path)] = path.Replace('/', '\\');
        }

        return found;
    }

    private static List<string> ReadList(string resource) =>
        Catalog.LoadText(resource) is { } text ? RecordJson.Read<TemplatesManagerSaveData>(text).Values : [];

    private static string WriteList(IEnumerable<string> values) =>
        RecordJson.Write(new TemplatesManagerSaveData { Values = [.. values] });
}
