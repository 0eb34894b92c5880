namespace Marrowvale.Game.Features;

/// <summary>The poses of a node's children, as four lists of one length.</summary>
public class TransformSaveLoadData
{
    public List<string> Path = [];
    public List<Triple> Position = [];
    public List<Triple> Rotation = [];
    public List<Triple> Scale = [];

    /// <summary>A vector as the file spells it.</summary>
    public class Triple
    {
        public float x;
        public float y;
        public float z;

        public static implicit operator Triple(Vec3 v) =>
            new()
            {
                x = v.X,
                y = v.Y,
                z = v.Z,
            };

        public static implicit operator Vec3(Triple t) => new(t.x, t.y, t.z);
    }
}

/// <summary>Authoring: writes the poses of a node's children to a file, and puts children of the same names back.</summary>
public class TransformSaveLoad : Component
{
    /// <summary>The file of the by-name operations.</summary>
    public new string Name = "";

    /// <summary>Relative to the working folder.</summary>
    public static string Folder { get; set; } = "ExportedObj";

    private string TemplateName =>
        RegistratorNamesAndIds.TruncateId(InteractableObject.StaticGetParentObject(Node)!.GetId());

    public static void Save(string name, Node node)
    {
        var data = new TransformSaveLoadData();
        foreach (var child in node.Children)
        {
            data.Path.Add(child.Name);
            data.Position.Add(child.LocalPosition);
            data.Rotation.Add(child.LocalAngles);
            data.Scale.Add(child.LocalScale);
        }

        Directory.CreateDirectory(Folder);
        File.WriteAllText($"{Folder}/{name}", RecordJson.Write(data));
        EngineLog.Info("Save " + name);
    }

    public static void Load(string name, Node node)
    {
        var data = RecordJson.Read<TransformSaveLoadData>(File.ReadAllText($"{Folder}/{name}"));
        foreach (var child in node.Children)
        {
            if (data.Path.LastIndexOf(child.Name) is >= 0 and var i)
            {
                child.LocalPosition = data.Position[i];
                child.LocalAngles = data.Rotation[i];
                child.LocalScale = data.Scale[i];
            }
        }

        EngineLog.Info("Load " + name);
    }

    public void SaveByName() => Save(Name, Node);

    public void LoadByName() => Load(Name, Node);

    /// <summary>Saves to the one file that all objects of this template share.</summary>
    public void SaveAsObject() => Save(TemplateName, Node);

    public void LoadAsObject() => Load(TemplateName, Node);
}
