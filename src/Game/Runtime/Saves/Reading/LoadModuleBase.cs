/*
 * Turns a saved document into the state of the loaded island. Load(string) parses the text and
 * calls the virtual Load(SaveData), which resets static objects, loads movable objects with their
 * states, and sets the camera last. LoadDynamicObjects alternates between applying states and
 * retrying objects whose parent was missing, and strands what is left over. Both lists of the
 * document shrink as entries are dealt with, so a SaveData can be applied only once. Subclasses
 * supply the text, and may replace steps such as the source of an object.
 */
using System.Globalization;
using System.Text.Json;

namespace Marrowvale.Game.Runtime;

/// <summary>Applies one document to the loaded island. What fails on one object is logged, and the rest still loads.</summary>
public partial class LoadModuleBase() : SaveManagerModuleBase("Load")
{
    // Beyond every floor's right end; the saved position replaces it before anything is drawn.
    private const float ProvisionalCameraX = 2147483648f;
    /// <summary>
    /// Limits the length of a whole position or angle vector, exclusively: (6000, 8000, 0) is
    /// exactly 10000 long and becomes zero.
    /// </summary>
    private const float LargestCoordinate = 1e4f;
    /// <summary>
    /// Limits the vector's length, not each axis: (4, 4, 4) is about 6.9 long and passes, (6, 6, 6)
    /// is about 10.4 and becomes one.
    /// </summary>
    private const float LargestScale = 10;

    /// <summary>
    /// The base has no source of its own, so it can only answer Error; modules override this to
    /// fetch a text and pass it to the overload below.
    /// </summary>
    public virtual LoadResult Load() => LoadResult.Error;

    /// <summary>
    /// A null or empty text counts as no save. JsonLoaded tells that the document went through as a
    /// whole, even if single objects were reported on the way.
    /// </summary>
    public LoadResult Load(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return LoadResult.JsonNotExist;
        }

        var loaded = Attempt("Document not loaded", GetType().Name, () => Load(Read(text)));
        return loaded ? LoadResult.JsonLoaded : LoadResult.Error;
    }

    /// <summary>Applies a document, using up its two lists on the way.</summary>
    public virtual void Load(SaveData data)
    {
        m_Exceptions.Clear();
        // Has to come before the states are applied, or the reset would wipe them out again.
        ResetStaticObjects();
        LoadDynamicObjects(data);
        LoadGameplayParams(data);
    }

    public void LoadDynamicObjects(SaveData data)
    {
        LoadDynamicObjectsWithoutStates(data);

        // A state can build the very node that another object hangs on, such as a magic animal's head.
        do
        {
            // Objects still waiting have no node yet, so their states are held back. Another pass
            // follows only if a waiting entry was settled, which shortens the list, so the loop
            // ends.
            LoadObjectsStates(data, postponed: [.. data.DynamicObjects.Select(entry => entry.Id)]);
        } while (LoadWaitingObjects(data));

        if (data.DynamicObjects.Count > 0)
        {
            ThrowException(
                "Not all dynamic objects loaded",
                "",
                data.DynamicObjects.Count.ToString(CultureInfo.InvariantCulture)
            );
            LoadCastaways(data);
            // Nothing is postponed now, so the list is emptied, and states whose object never came
            // are reported.
            LoadObjectsStates(data, postponed: []);
            m_Castaways.ForEach(Land);
        }
    }

    /// <summary>Empties the island of its movable objects; they are gone from every table at once.</summary>
    public void DestroyDynamicObjects()
    {
        var objects =
            RegisterManager.Instance == null ? null : Require<DynamicObjectsRegistrator>()?.GetObjectsArrayCopy();
        // All are detached before the first is destroyed, so that none goes down with its holder
        // before its own Disable has run.
        Array.ForEach(objects ?? [], o => o.Node.SetParent(null));
        foreach (var o in objects ?? [])
        {
            // Guarded by itself, so that an object whose Disable fails is still destroyed.
            Attempt("Destroy dynamic object fail", o.Name, o.Disable);
            o.Node.Destroy();
        }

        // Takes care of bodies of movable objects that are still registered after the loop above.
        var bodies = PhysicsBroadphase.Instance.OrNull()?.GetAllRegisteredBodies() ?? [];
        foreach (
            var body in bodies.Where(body =>
                body != null && InteractableObject.StaticGetParentObject(body.GetRoot()) is DynamicObject
            )
        )
        {
            Attempt("Body complete disable fail", body.Name, body.CompleteDisable);
        }
    }

    protected virtual void LoadGameplayParams(SaveData data)
    {
        var camera = CameraControll.Instance;
        if (camera == null)
        {
            ThrowException("CameraControll not found");
            return;
        }

        Attempt(
            "CameraControll initialization fail",
            "",
            () =>
            {
                // A floor switch after the position was set would leave the camera at the
                // provisional X.
                camera.SwitchFloor(data.Floor, ProvisionalCameraX, instant: true);
                camera.SetLocalPosition(Believable(data.CameraPosition, camera.Name));
            }
        );
    }

    protected void ResetStaticObjects()
    {
        // Each object has its own try, so one failing reset does not keep the others from theirs.
        foreach (var o in Require<StaticObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [])
        {
            try
            {
                o.OrNull()?.RunChilds<InteractableObject>(part => part.ResetState());
            }
            catch (Exception failure)
            {
                ThrowException($"Static object reset {o.Name} {failure.Message}");
            }
        }
    }

    /// <summary>
    /// Gives null both for an unknown id and when there is no registrator.
    /// </summary>
    protected static Node? FindObject(string id) =>
        RegisterManager.Find<AllObjectsRegistrator>()?.GetObjectByKey(id).OrNull()?.Node;

    private SaveData Read(string text) =>
        RecordJson.ReadWhatFits<SaveData>(text, misfit => ThrowException("Value skipped", GetType().Name, misfit));

    /// <summary>Numbers from a damaged file must not reach the scene, where they would overflow frame after frame.</summary>
    private Vec3 Believable(float3 saved, string owner) =>
        Believe(((Vec3)saved).Length < LargestCoordinate, saved, Vec3.Zero, owner);

    /// <summary>What hides in its home is shrunk to nothing, but never in one direction alone.</summary>
    private Vec3 BelievableScale(float3 saved, string owner) =>
        Believe(
            ((Vec3)saved).Length < LargestScale && (saved is { x: 0, y: 0, z: 0 } or { x: not 0, y: not 0 }),
            saved,
            Vec3.One,
            owner
        );

    /// <summary>
    /// NaN fails the callers' length comparisons, so it is replaced and reported like a number that
    /// is too large.
    /// </summary>
    private Vec3 Believe(bool isBelievable, float3 saved, Vec3 otherwise, string owner)
    {
        if (!isBelievable)
        {
            ThrowException("Pose out of range", owner, saved.ToString());
        }

        return isBelievable ? saved : otherwise;
    }

    /// <summary>Applies states, last object first; those of postponed objects stay in the document's list.</summary>
    protected void LoadObjectsStates(SaveData data, HashSet<string> postponed)
    {
        if (Require<AllObjectsRegistrator>() == null)
        {
            return;
        }

        // Collected before the removal below, which takes out the same entries along with those
        // that have no states.
        var due = data.ObjectsStates.FindAll(entry => !postponed.Contains(entry.Id) && entry.States.Count > 0);
        data.ObjectsStates.RemoveAll(entry => !postponed.Contains(entry.Id));
        due.Reverse();
        foreach (var entry in due)
        {
            if (FindObject(entry.Id) is { } node)
            {
                LoadSingleObjectStates(node, entry.States);
            }
            else
            {
                ThrowException("Object for states loading not found", entry.Id);
            }
        }
    }

    protected virtual void LoadSingleObjectStates(Node node, List<StateSaveData> states)
    {
        foreach (var state in states)
        {
            if (node.Find(state.Path) is not { } target)
            {
                ThrowException("State loading object child not found", node.Name, state.Path);
                // The states left for this object are given up, but the next object still gets its
                // own.
                return;
            }

            if (ReadRecord(node, state) is not { } record)
            {
                continue;
            }

            if (target.GetAll<InteractableObject>().ElementAtOrDefault(state.ComponentIndex) is { } part)
            {
                Attempt("State micro apply state", node.Name, () => part.ApplyState(record), () => part.Name);
            }
            else
            {
                ThrowException(
                    "State micro component index not found",
                    node.Name,
                    $"{state.ComponentIndex} {state.Path} {state.Type}"
                );
            }
        }
    }

    private StateMicroSaveData? ReadRecord(Node node, StateSaveData state)
    {
        // The name comes from the save, and only names of state record classes resolve to a type.
        if (StateRecordTypes.Named(state.Type) is not { } type)
        {
            ThrowException("State micro type unknown", node.Name, state.Type);
            return null;
        }

        try
        {
            return RecordJson.Read(state.Json, type) as StateMicroSaveData;
        }
        catch (JsonException)
        {
            ThrowException("State micro type populate from json", node.Name, $"{state.Type} {state.Json}");
            return null;
        }
    }
}

/// <summary>How the loading of one document went.</summary>
public enum LoadResult
{
    JsonLoaded = 0,
    /// <summary>
    /// Stands for a missing or empty text; a document that was there but failed gives Error.
    /// </summary>
    JsonNotExist = 1,
    Error = 2,
}
