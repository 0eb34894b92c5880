using Marrowvale.Game.Features;

namespace Marrowvale.Game.Objects;

/// <summary>Which of its templates a creator gives next.</summary>
public class ObjectInstanceCreatorMicroSaveData : StateMicroSaveData
{
    public int Index;
}

/// <summary>A pile that never runs out: a touch pulls a new thing out of it.</summary>
public class ObjectInstanceCreator : InteractableObject
{
    /// <summary>Used in turn.</summary>
    public List<Template> m_PossibleObjectsToCreate = [];
    public float m_InitialScale = 0.05f;
    public int m_Index;

    /// <summary>Makes a thing that works within this frame and is saved under an id of its own.</summary>
    public static Node StaticCreateObject(Template source, Vec3 position, Quat rotation, float scale)
    {
        var made = source.Spawn(position, rotation);
        made.Get<ObjectBase>()?.SetId(RegistratorNamesAndIds.GenerateId(source.Root.Name));
        StaticRunChilds<InteractableObject>(made, part => part.OnFirstFrame());
        made.LocalScale = Vec3.One * scale;
        made.Get<StickerCaller>()?.ProcessStickerCall();
        return made;
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        CreateObjectInstance(mousePosition, index);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Index = 0;
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data.GetType() == typeof(ObjectInstanceCreatorMicroSaveData))
        {
            // The save may come from a version with a longer list.
            SetIndex(Math.Max(((ObjectInstanceCreatorMicroSaveData)data).Index, 0));
        }
    }

    public override StateMicroSaveData? GetState() =>
        m_PossibleObjectsToCreate.Count < 2 ? null : new ObjectInstanceCreatorMicroSaveData { Index = m_Index };

    /// <summary>Puts a new thing into a finger's hold or, with a negative finger index, lets it fall from the point.</summary>
    public virtual Node? CreateObjectInstance(Vec3 mousePosition, int fingerIndex)
    {
        var made = CreateObject();
        if (fingerIndex >= 0)
        {
            InputProcess.Instance.ForceObjectDown(made, mousePosition, fingerIndex, null);
        }
        else
        {
            made.Position = mousePosition;
            StaticRun<BehaviourModelBase>(made, behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        }

        return made;
    }

    public virtual Node CreateObject()
    {
        var made = CreateObject(m_Index);
        SetIndex(m_Index + 1);
        return made;
    }

    public virtual Node CreateObject(int index) => CreateObject(m_PossibleObjectsToCreate[index]);

    public virtual Node CreateObject(Template source) =>
        StaticCreateObject(source, Node.Position, Node.Rotation, m_InitialScale);

    public void SetPossibleObjects(List<Template> list) => m_PossibleObjectsToCreate = list;

    public int GetIndex() => m_Index;

    public void SetIndex(int index) => m_Index = index % Math.Max(m_PossibleObjectsToCreate.Count, 1);
}

/// <summary>A creator that only code can work, such as a machine's output.</summary>
public class ObjectInstanceCreatorNoClick : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }
}

/// <summary>A pile of several kinds of things, given in turn.</summary>
public class ObjectsListInstanceCreator : ObjectInstanceCreator;
