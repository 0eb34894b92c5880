/*
 * Re-creates the movable objects of a document and hangs each on its saved parent. Entries whose
 * parent is not found stay in data.DynamicObjects, which serves as the waiting list, and
 * LoadWaitingObjects goes over it again until a round places nothing. LoadDynamicObject finds the
 * parent, then Create spawns and sets up the node. What still waits at the end goes to
 * LoadCastaways, which puts it on a shore and notes it in m_Castaways, so that LoadDynamicObjects
 * can Land it after its states are applied.
 */
namespace Marrowvale.Game.Runtime;

public partial class LoadModuleBase
{
    /// <summary>
    /// Holds only parents that were found, so a missing one is looked up anew each round. A cached
    /// node that is doomed by now is looked up again too.
    /// </summary>
    private readonly Dictionary<string, Node> m_PathCache = [];
    private readonly List<Node> m_Castaways = [];

    /// <summary>Re-creates and places objects; those whose parent is not there stay in the document's list.</summary>
    protected virtual void LoadDynamicObjectsWithoutStates(SaveData data)
    {
        // Entries with a parent inside another object are kept without a try, since that object
        // may come later in the list. A failed entry is dropped like a placed one.
        data.DynamicObjects.RemoveAll(entry =>
            !IsInsideObject(entry.Path) && LoadDynamicObject(entry) != DynamicObjectBuildResult.ObjectNotFoundIsScene
        );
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

        return Create(entry, parent) == null ? DynamicObjectBuildResult.Error : DynamicObjectBuildResult.Ok;
    }

    private Node? Create(DynamicObjectSaveData entry, Node? parent)
    {
        Node? node = null;
        var isSetUp = Attempt(
            "Dynamic object setup",
            entry.Id,
            () =>
            {
                node = GetObjectSource(entry);
                if (node == null)
                {
                    ThrowException("Dynamic object not created", entry.Id);
                }
                else
                {
                    SetupObject(entry, node, parent);
                }
            }
        );
        return isSetUp ? node : null;
    }

    protected virtual void SetupObject(DynamicObjectSaveData entry, Node node, Node? parent)
    {
        node.SetActive(true);
        AdvancedBehaviour_Old.StaticRunChilds<AdvancedBehaviourOldWithInit>(node, part => part.OnFirstFrame());
        // The saved pose is relative to the parent, so the parent has to be set before the three
        // local values.
        node.SetParent(parent, keepWorldPose: false);
        node.LocalPosition = Believable(entry.Position, entry.Id);
        node.LocalAngles = Believable(entry.Rotation, entry.Id);
        node.LocalScale = BelievableScale(entry.Scale, entry.Id);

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
        else if (path.Length > 0 && result == DynamicObjectBuildResult.Ok)
        {
            // An empty path means no parent: a null parent then goes with Ok, and the object is
            // still created. With any other path, null means that the entry has to wait.
            result = DynamicObjectBuildResult.ObjectNotFoundIsScene;
        }

        return parent;
    }

    private static bool IsInsideObject(string path) => path.StartsWith('(');

    private static Node? FindInsideObject(string path, out DynamicObjectBuildResult result)
    {
        // "(12)Hand/Slot" splits into the id "12" and the path "Hand/Slot" below that object.
        // Without a closing bracket the path can never be resolved, hence Error instead of
        // waiting.
        if (path[1..].Split(')', 2) is not [var id, var rest])
        {
            result = DynamicObjectBuildResult.Error;
            return null;
        }

        var parent = FindObject(id)?.Find(rest);
        result = parent == null ? DynamicObjectBuildResult.ObjectNotFoundIsScene : DynamicObjectBuildResult.Ok;
        return parent;
    }

    /// <summary>Where a thing goes whose holder is gone.</summary>
    protected virtual Node? FindShore(Vec3 lastSeen) =>
        DestinationManager.Instance.m_FloorDynamicObjects[CameraControll.Instance.Floorer.GetFloorByPosition(lastSeen)];

    protected virtual void Land(Node castaway) =>
        Attempt(
            "Castaway not landed",
            castaway.Name,
            () =>
                AdvancedBehaviour_Old.StaticRun<BehaviourModelBase>(
                    castaway,
                    behaviour =>
                    {
                        behaviour.CreatePlacementModel(PlacementStates.PostDrag);
                        behaviour.InstantFinalization();
                    }
                )
        );

    /// <summary>Things whose holder is gone come down where they were last seen, with all that they hold.</summary>
    private void LoadCastaways(SaveData data)
    {
        while (data.DynamicObjects.Count > 0)
        {
            var waiting = data.DynamicObjects.ConvertAll(entry => $"({entry.Id})");
            // Takes the first entry that does not hang on another waiting one. If A has the path
            // "(7)Hand" and object 7 the path "(3)Deck" with 3 gone, 7 is stranded first and A
            // then finds its parent in it. When the entries hang on each other in a ring, the
            // first one breaks it.
            var castaway =
                data.DynamicObjects.Find(entry => !waiting.Exists(entry.Path.StartsWith)) ?? data.DynamicObjects[0];
            // Removed before it is created, so the outer loop ends even if creation fails.
            data.DynamicObjects.Remove(castaway);

            var lastSeen = Believable(castaway.GlobalPosition, castaway.Id);
            if (Create(castaway, FindShore(lastSeen)) is { } node)
            {
                // Create has applied the local position under the shore; the world position must
                // replace it afterwards.
                node.Position = lastSeen;
                m_Castaways.Add(node);
            }

            while (LoadWaitingObjects(data))
            {
                // It may have brought what others hang on.
            }
        }
    }

    /// <returns>Whether any of them stopped waiting.</returns>
    private bool LoadWaitingObjects(SaveData data)
    {
        var waiting = data.DynamicObjects;
        var before = waiting.Count;
        // Runs backwards so that RemoveAt does not shift entries still to be visited.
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

/// <summary>How the re-creation of one object went.</summary>
public enum DynamicObjectBuildResult
{
    Ok = 0,
    /// <summary>
    /// Ends the waiting just as Ok does; a retry would not help.
    /// </summary>
    Error = 1,

    /// <summary>Its parent is not there yet; try again later.</summary>
    ObjectNotFoundIsScene = 2,
}
