namespace Marrowvale.Game.Runtime;

/// <summary>Turns live objects into one document. What fails on one object is logged, and the rest is still saved.</summary>
public class SaveModuleBase() : SaveManagerModuleBase("Save")
{
    /// <summary>The objects could not be listed, so the document must not replace the stored one.</summary>
    protected bool IsIncomplete { get; set; }

    public virtual void Save() { }

    public virtual string BuilSaveJson() => "";

    protected virtual DynamicObjectSaveData? SaveDynamicObject(DynamicObject o)
    {
        var record = new DynamicObjectSaveData();
        var saved =
            Attempt("Dynamic object save", o.Name, () => WritePose(o, record))
            && Attempt("Dynamic object save path", o.Name, () => record.Path = o.GetSavePath());
        return saved ? record : null;
    }

    protected virtual ObjectsStatesSaveData? SaveStaticObject(StaticObject o) => SaveObjectStates(o);

    protected virtual ObjectsStatesSaveData? SaveObjectStates(ObjectBase o) =>
        BuildStatesSaveData(o.Node) is { Count: > 0 } states ? new() { Id = o.GetId(), States = states } : null;

    protected SaveData BeginDocument()
    {
        m_Exceptions.Clear();
        IsIncomplete = false;
        return new SaveData { Version = App.Instance.SaveFileVersion };
    }

    /// <summary>Builds the document and, if it is whole, stores it.</summary>
    protected void SaveUnder(string key)
    {
        var json = BuilSaveJson();
        if (!IsIncomplete)
        {
            Store.Save(key, json);
        }
    }

    protected void BuildSaveDataForDynamic(SaveData data, DynamicObject[]? objects)
    {
        var saved = new List<DynamicObject>();
        foreach (var o in Lasting(objects))
        {
            if (SaveDynamicObject(o) is { } record)
            {
                data.DynamicObjects.Add(record);
                saved.Add(o);
            }
        }

        data.ObjectsStates.AddRange(Lasting(saved).Select(SaveObjectStates).OfType<ObjectsStatesSaveData>());
    }

    protected void BuildSaveDataForStatics(SaveData data, StaticObject[]? objects) =>
        data.ObjectsStates.AddRange(Lasting(objects).Select(SaveStaticObject).OfType<ObjectsStatesSaveData>());

    protected List<StateSaveData> BuildStatesSaveData(Node node)
    {
        var states = new List<StateSaveData>();
        foreach (
            var part in Lasting(SceneObjectHelper.FindComponentsWithTreeException<InteractableObject, ObjectBase>(node))
        )
        {
            var step = "object get state fail";
            try
            {
                if (part.GetState() is { } record)
                {
                    step = "object adding state fail";
                    states.Add(Describe(part, record));
                }
            }
            catch (Exception failure)
            {
                ThrowException(step, node.Name, $"{part} {failure.Message}");
            }
        }

        return states;
    }

    /// <summary>Food eaten or a gift opened just before the save is still in the tree, and must not come back.</summary>
    private IEnumerable<T> Lasting<T>(IEnumerable<T>? candidates)
        where T : Component
    {
        IsIncomplete |= candidates is null;
        return candidates?.Where(candidate => !candidate.IsDoomed) ?? [];
    }

    private static void WritePose(DynamicObject o, DynamicObjectSaveData record)
    {
        record.Id = o.GetId();
        record.Position = o.Node.LocalPosition;
        record.GlobalPosition = o.Node.Position;
        record.Rotation = o.Node.LocalAngles;
        record.Scale = o.Node.LocalScale;
    }

    /// <summary>A record with what a load needs to find its component again.</summary>
    public static StateSaveData Describe(InteractableObject part, StateMicroSaveData record) =>
        new()
        {
            Path = part.GetPathToParentObjectIncludingThis(addObjectId: false),
            ComponentIndex = part.GetSequenceIndex(),
            Type = record.GetType().Name,
            Json = RecordJson.Write(record),
        };
}

/// <summary>Builds the document of a whole island: the camera and every registered object.</summary>
public class FullSaveModule : SaveModuleBase
{
    public override string BuilSaveJson()
    {
        var data = BeginDocument();
        if (CameraControll.Instance == null)
        {
            ThrowException("CameraControl not found");
        }
        else
        {
            data.CameraPosition = CameraControll.Instance.GetLocalPosition();
            data.Floor = CameraControll.Instance.Floorer.GetCurrentFloor();
        }

        BuildSaveDataForDynamic(data, Require<DynamicObjectsRegistrator>()?.GetObjectsArrayCopy());
        if (RegisterManager.Instance != null)
        {
            BuildSaveDataForStatics(data, Require<StaticObjectsRegistrator>()?.GetObjectsArrayCopy());
        }

        return RecordJson.Write(data);
    }
}

/// <summary>Authoring: keeps a snapshot of the whole island in the store.</summary>
public class EditorRegistrySaveModule : FullSaveModule
{
    public override void Save()
    {
        SaveUnder(SaveKeys.FullSave);
        Log.Debug("Save full to registry");
    }
}

/// <summary>Authoring: writes the island as it stands to a dated file, to become its default state.</summary>
public class EditorSaveModule(string world, string path) : FullSaveModule
{
    private readonly string m_Path = path;
    private readonly string m_World = world;

    public override void Save()
    {
        if (m_World.Length == 0)
        {
            return;
        }

        var json = BuilSaveJson();
        if (!IsIncomplete)
        {
            var folder = Directory.CreateDirectory(AuthoringFolder(m_World, m_Path)).FullName;
            File.WriteAllText($"{folder}/{EpochTime.GetTime()}_{m_World}_DefaultLevelData.txt", json);
        }
    }
}

/// <summary>Saves the child's island, without the objects that the shares have already taken.</summary>
public class ReleaseSaveModule(string world) : FullSaveModule
{
    private readonly string m_World = world;
    private HashSet<DynamicObject> m_SkipDynamicObjects = [];
    private HashSet<StaticObject> m_SkipStaticObjects = [];

    public void SetSkipDynamicObjects(HashSet<DynamicObject> objects) => m_SkipDynamicObjects = objects;

    public void SetSkipStaticObjects(HashSet<StaticObject> objects) => m_SkipStaticObjects = objects;

    public override void Save() => SaveUnder(SaveKeys.Island(m_World));

    protected override DynamicObjectSaveData? SaveDynamicObject(DynamicObject o) =>
        m_SkipDynamicObjects.Contains(o) ? null : base.SaveDynamicObject(o);

    protected override ObjectsStatesSaveData? SaveStaticObject(StaticObject o) =>
        m_SkipStaticObjects.Contains(o) ? null : base.SaveStaticObject(o);
}
