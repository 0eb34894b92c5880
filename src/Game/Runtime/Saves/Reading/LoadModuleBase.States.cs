/*
 * Gives re-created and static objects their saved component states back. LoadObjectsStates picks
 * the entries that are due and finds each object by id, LoadSingleObjectStates finds the node and
 * component for each state, and ReadRecord turns its JSON into a typed record for ApplyState.
 * Entries leave data.ObjectsStates once they are due, so repeated calls do not apply them twice.
 */
using System.Text.Json;

namespace Marrowvale.Game.Runtime;

public partial class LoadModuleBase
{
    /// <summary>Applies states, last object first; those of postponed objects stay in the document's list.</summary>
    protected void LoadObjectsStates(SaveData data, HashSet<string> postponed)
    {
        if (Require<AllObjectsRegistrator>() == null)
        {
            return;
        }

        var due = data.ObjectsStates.FindAll(entry => !postponed.Contains(entry.Id) && entry.States.Count > 0);
        // Also drops entries without states. With A, B and C listed and B postponed, C and then A
        // are applied, and B stays.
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
                // A missing child gives up the object's remaining states, while an unreadable
                // record skips only itself.
                return;
            }

            if (ReadRecord(node, state) is not { } record)
            {
                continue;
            }

            // A negative or too large index yields null here and is reported below.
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
        if (StateRecordTypes.Named(state.Type) is not { } type)
        {
            ThrowException("State micro type unknown", node.Name, state.Type);
            return null;
        }

        try
        {
            // Text that reads as null gives a null record, which the caller skips without a
            // message.
            return RecordJson.Read(state.Json, type) as StateMicroSaveData;
        }
        catch (JsonException)
        {
            ThrowException("State micro type populate from json", node.Name, $"{state.Type} {state.Json}");
            return null;
        }
    }
}
