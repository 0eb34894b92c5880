namespace Marrowvale.Game.Runtime;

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
