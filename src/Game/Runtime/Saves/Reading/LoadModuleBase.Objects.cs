namespace Marrowvale.Game.Runtime.Saves.Reading;

public partial class LoadModuleBase
{
    private readonly Dictionary<string, Node> m_PathCache = [];

    /// <summary>Re-creates and places objects; those whose parent is not there stay in the document's list.</summary>
    protected virtual void LoadDynamicObjectsWithoutStates(SaveData data)
    {
        foreach (var entry in data.DynamicObjects.Where(entry => !IsInsideObject(entry.Path)))
        {
            LoadDynamicObject(entry);
        }

        data.DynamicObjects.RemoveAll(entry => !IsInsideObject(entry.Path));
        while (LoadWaitingObjects(data))
        {
            // Each round may have brought the parents of others, at any depth and in any order.
        }
    }

    protected virtual DynamicObjectBuildResult LoadDynamicObject(DynamicObjectSaveData entry)
    {
        var parent = FindParent(entry.Path, out var result);
        if (result == DynamicObjectBuildResult.Error)
        {
            ThrowException("Dynamic object parent not found ", entry.Id, entry.Path);
        }

        if (result != DynamicObjectBuildResult.Ok)
        {
            return result;
        }

        if (GetObjectSource(entry) is not { } node)
        {
            ThrowException("Dynamic object not created", entry.Id);
            return DynamicObjectBuildResult.Error;
        }

        SetupObject(entry, node, parent);
        return DynamicObjectBuildResult.Ok;
    }

    protected virtual void SetupObject(DynamicObjectSaveData entry, Node node, Node? parent)
    {
        node.SetActive(true);
        AdvancedBehaviour_Old.StaticRunChilds<AdvancedBehaviourOldWithInit>(node, part => part.OnFirstFrame());
        node.SetParent(parent, keepWorldPose: false);
        node.LocalPosition = Believable(entry.Position, Vec3.Zero, entry.Id);
        node.LocalAngles = Believable(entry.Rotation, Vec3.Zero, entry.Id);
        node.LocalScale = Believable(entry.Scale, Vec3.One, entry.Id);

        if (!node.TryGet<DynamicObject>(out var movable))
        {
            SceneObjectHelper.SafeDestroyObject(node);
            ThrowException("Source dont contains dynamic object component", entry.Id);
            return;
        }

        movable.Enable();
        movable.SetId(entry.Id);
        movable.RunChilds<PhysicsBody>(body =>
        {
            body.CleanOnReset();
            body.Refresh();
        });
    }

    protected virtual Node? GetObjectSource(DynamicObjectSaveData entry) =>
        TemplatesManager.Instance.GetTemplate(RegistratorNamesAndIds.TruncateId(entry.Id))?.Spawn();

    /// <summary>A scene path that leads nowhere any more puts the object at the root, where it can still be reached.</summary>
    protected Node? FindParent(string path, out DynamicObjectBuildResult result)
    {
        result = DynamicObjectBuildResult.Ok;
        if (m_PathCache.TryGetValue(path, out var parent) && !parent.IsDoomed)
        {
            return parent;
        }

        parent = IsInsideObject(path) ? FindInsideObject(path, out result) : Stage.Find(path);
        if (parent != null)
        {
            m_PathCache[path] = parent;
        }

        return parent;
    }

    private static bool IsInsideObject(string path) => path.StartsWith('(');

    private static Node? FindInsideObject(string path, out DynamicObjectBuildResult result)
    {
        if (path[1..].Split(')', 2) is not [var id, var rest])
        {
            result = DynamicObjectBuildResult.Error;
            return null;
        }

        var parent = FindObject(id)?.Find(rest);
        result = parent == null ? DynamicObjectBuildResult.ObjectNotFoundIsScene : DynamicObjectBuildResult.Ok;
        return parent;
    }

    /// <returns>Whether any of them stopped waiting.</returns>
    private bool LoadWaitingObjects(SaveData data)
    {
        var waiting = data.DynamicObjects;
        var before = waiting.Count;
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            if (LoadDynamicObject(waiting[i]) != DynamicObjectBuildResult.ObjectNotFoundIsScene)
            {
                waiting.RemoveAt(i);
            }
        }

        return waiting.Count < before;
    }
}
