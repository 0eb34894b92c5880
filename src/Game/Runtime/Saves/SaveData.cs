namespace Marrowvale.Game.Runtime;

/// <summary>The saved state of an island, or of the things that islands share.</summary>
public class SaveData
{
    public string Version = "";
    public float3 CameraPosition = new();
    public int Floor;
    public List<DynamicObjectSaveData> DynamicObjects = [];
    public List<ObjectsStatesSaveData> ObjectsStates = [];
}

/// <summary>A document's version, read without the rest.</summary>
public class SaveVersionData
{
    public string Version = "";
}

/// <summary>Which movable object to re-create, and where.</summary>
public class DynamicObjectSaveData
{
    public string Id = "";
    public float3 Position = new();

    /// <summary>For a person reading the file; it is never loaded.</summary>
    public float3 GlobalPosition = new();
    public float3 Rotation = new();
    public float3 Scale = new();

    /// <summary>The parent, as <see cref="ObjectBase.GetSavePath"/> names it.</summary>
    public string Path = "";
}

/// <summary>The saved states of one object's components.</summary>
public class ObjectsStatesSaveData
{
    public string Id = "";
    public List<StateSaveData> States = [];
}

/// <summary>One component's state record as text, with what is needed to find the component again.</summary>
public class StateSaveData
{
    /// <summary>The component's node below its object; empty for the root.</summary>
    public string Path = "";

    /// <summary>Counts only the node's interactable components.</summary>
    public int ComponentIndex;
    public string Type = "";
    public string Json = "";
}
