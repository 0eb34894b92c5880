namespace Marrowvale.Content.Building;

/// <summary>How an island is on the first visit, written out as the save document that the game loads then.</summary>
internal sealed class FirstState(string world)
{
    private readonly List<Placement> _toys = [];
    private readonly OrderedDictionary<InteractableObject, StateMicroSaveData> _props = [];

    public int Floor { get; set; }
    public Vec3 CameraPosition { get; set; }

    /// <summary>The path by which a save names the parent of a toy.</summary>
    public static string PathOf(Node parent) =>
        parent.Has<ObjectBase>() ? $"({parent.Name})"
        : parent.Parent == null ? parent.Name
        : $"{PathOf(parent.Parent)}/{parent.Name}";

    public Placement Add(string toy, Node marker, Floor? floor, string? extension = null)
    {
        // The island's name keeps a toy that arrives by ship from being taken for one that lives here.
        extension ??= $"{world}_{_toys.Count + 1}";
        var placement = new Placement($"{toy}%{extension}", marker, floor);
        _toys.Add(placement);
        return placement;
    }

    /// <summary>A component of a prop starts as if this record had been saved.</summary>
    public void Set(InteractableObject part, StateMicroSaveData record) =>
        _props[part] =
            part.GetParentObject() is StaticObject
                ? record
                : throw new ContentException($"{part.Node.Path} is not part of a prop, so it has no saved state.");

    public void Publish() => Catalog.AddText($"Save/{world}/Default/0_{world}_DefaultLevelData", Write);

    private string Write()
    {
        var document = new SaveData
        {
            Version = App.Instance.SaveFileVersion,
            Floor = Floor,
            CameraPosition = CameraPosition,
        };
        _toys.ForEach(toy => toy.WriteTo(document));
        foreach (var prop in _props.GroupBy(state => state.Key.GetParentObject()!.GetId()))
        {
            document.ObjectsStates.Add(
                new()
                {
                    Id = prop.Key,
                    States = [.. prop.Select(state => SaveModuleBase.Describe(state.Key, state.Value))],
                }
            );
        }
        return RecordJson.Write(document);
    }
}
