using System.Text;

namespace Tumbocraft.Services.Utils;

/// <summary>The form of a resource index.</summary>
public class ResourcesListingManagerSaveData
{
    public List<ResourcesListingManagerSaveEntity> Values = [];
}

/// <summary>A file's name and its folder below the indexed one.</summary>
public class ResourcesListingManagerSaveEntity
{
    public string Name = "";
    public string Path = "";
}

/// <summary>Knows in which subfolder each file of a resource folder lies, from an index that ships with the game.</summary>
public abstract class ResourcesListingManagerBase<T>(string savePath, string fileName) : InstanceBehaviour<T>
    where T : ResourcesListingManagerBase<T>
{
    protected readonly string m_SavePath = savePath;
    protected readonly string m_FileName = fileName;
    protected readonly OrderedDictionary<string, string> m_Files = [];

    public override void OnCreate()
    {
        base.OnCreate();
        Load();
    }

    /// <summary>The file's folder; empty if it lies at the top or is not listed.</summary>
    public string GetPath(string name) => m_Files.GetValueOrDefault(name, "");

    public void Load()
    {
        var resource = $"{m_SavePath}/{Path.GetFileNameWithoutExtension(m_FileName)}";
        var text = Catalog.LoadText(resource) ?? throw new FileNotFoundException(null, resource);
        var index = RecordJson.Read<ResourcesListingManagerSaveData>(text);
        m_Files.Clear();
        foreach (var entity in index.Values)
        {
            m_Files[entity.Name] = entity.Path;
        }
    }

    /// <summary>Authoring: where a subclass calls <see cref="BuildList"/> and <see cref="Save"/>.</summary>
    public virtual void BuildListing() { }

    public void BuildList(string path, string pattern)
    {
        foreach (var file in FilesBelow(path, pattern).Where(file => Path.GetFileName(file) != m_FileName))
        {
            m_Files[Path.GetFileName(file)] = Path.GetDirectoryName(Path.GetRelativePath(path, file))!
                .Replace('/', '\\');
        }
    }

    public void Save(string projectFolder = ".")
    {
        var index = new ResourcesListingManagerSaveData();
        index.Values.AddRange(
            m_Files.Select(file => new ResourcesListingManagerSaveEntity { Name = file.Key, Path = file.Value })
        );
        File.WriteAllText(
            $"{projectFolder}/Resources/{m_SavePath}/{m_FileName}",
            RecordJson.Write(index),
            Encoding.ASCII
        );
    }

    private static IEnumerable<string> FilesBelow(string folder, string pattern) =>
        Directory
            .GetFiles(folder, pattern)
            .Order(StringComparer.Ordinal)
            .Concat(
                Directory
                    .GetDirectories(folder)
                    .Order(StringComparer.Ordinal)
                    .SelectMany(inner => FilesBelow(inner, pattern))
            );
}
