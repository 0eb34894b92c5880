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
