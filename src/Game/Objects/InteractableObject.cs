namespace Marrowvale.Game.Objects;

/// <summary>The base of every part that can be touched, can touch other things, or has a state to save.</summary>
public class InteractableObject : AdvancedBehaviourOldWithInit
{
    [Transient]
    public bool m_Pressed;

    /// <summary>A finger came down on the object. Touches reach only components on the object's root node.</summary>
    public virtual void ActionDown(Vec3 mousePosition, int index) => m_Pressed = true;

    public virtual void ActionUp(Vec3 mousePosition) => m_Pressed = false;

    public virtual void ActionStay(Vec3 mousePosition) { }

    /// <summary>Another body, <paramref name="p"/>, began to overlap a body that stands for this node.</summary>
    public virtual void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) { }

    public virtual void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) { }

    /// <summary>One of two touching objects was just released.</summary>
    /// <param name="p">The other object's body.</param>
    /// <param name="pInitiator">Whether the other object is the released one.</param>
    public virtual void ColliderInteractsOnActionUp(PhysicsBody p, bool pInitiator) { }

    /// <summary>Offers to do something with a released object; of all offers, the nearest unblocked one is run.</summary>
    /// <param name="obj">Any component on the released object's root.</param>
    /// <param name="target">The component or spot that would act. A body as target is a blocker.</param>
    public virtual void AddInteraction(Component obj, Entity target, NoArgumentDelegate? d, float zet) =>
        StaticRun<BehaviourModelBase>(
            obj,
            behaviour => behaviour.GetCurModel()?.GetPostDragResolver()?.AddPostDragAlternative(target, zet, d)
        );

    /// <summary>Goes back to the initial state; fixed objects get this before every load.</summary>
    public virtual void ResetState() => m_Pressed = false;

    public virtual void ApplyState(StateMicroSaveData data) { }

    /// <summary>The record to save, or null when there is nothing to keep.</summary>
    public virtual StateMicroSaveData? GetState() => null;

    public virtual void PreLoad() { }

    public virtual void PostLoad() { }

    public virtual void PreSave() { }

    public virtual void PostSave() { }

    public virtual void AnimationKeyFrame(string key) { }

    public bool IsPressed() => m_Pressed;

    public ObjectBase? GetParentObject() => StaticGetParentObject(Node);

    /// <summary>The object that a node is part of.</summary>
    public static ObjectBase? StaticGetParentObject(Node t) => SceneObjectHelper.GetParent<ObjectBase>(t);

    public Node? FindInObjectScope(string? n) => FindInObjectScope(Node, n);

    /// <summary>An active part of the same object, never one of an object nested in it.</summary>
    public static Node? FindInObjectScope(Node ttt, string? n)
    {
        if (string.IsNullOrEmpty(n))
        {
            return null;
        }

        var owner = StaticGetParentObject(ttt);
        return Misc.Subtree(ttt, includeInactive: false)
            .FirstOrDefault(part => part.Name == n && StaticGetParentObject(part) == owner);
    }

    /// <summary>A part of the same object or, failing that, of an object nested in it.</summary>
    public static Node? FindInObject(Node ttt, string? n) =>
        FindInObjectScope(ttt, n)
        ?? ttt.GetAllBelow<ObjectBase>()
            .Select(nested => nested.FindInObjectScope(n))
            .FirstOrDefault(part => part != null);

    /// <summary>This node's path below its object, such as "B/C", or "(id)/B/C" with the id.</summary>
    public string GetPathToParentObjectIncludingThis(bool addObjectId) => PathFromObject(Node, addObjectId);

    /// <summary>The position among this node's interactable components, by which a saved state finds its way back.</summary>
    public int GetSequenceIndex() =>
        Array.IndexOf(GetAll<InteractableObject>(), this) is >= 0 and var index ? index : int.MinValue;

    /// <summary>The path down to a node from the nearest object, or from the scene's root when there is none.</summary>
    private protected static string PathFromObject(Node? node, bool addObjectId)
    {
        var path = "";
        for (; node != null && node.Get<ObjectBase>() == null; node = node.Parent)
        {
            path = $"/{node.Name}{path}";
        }

        if (node != null && addObjectId)
        {
            return $"({node.Name}){path}";
        }

        return path.Length == 0 ? path : path[1..];
    }
}

/// <summary>An interactable part that takes its settings from a shared parameter asset.</summary>
public class InteractableObjectWithParameters : InteractableObject
{
    public DataObject? m_ParameterObject;

    public void SetParameters(DataObject? prm) => m_ParameterObject = prm;

    public T? GetConvertedParameters<T>()
        where T : DataObject => m_ParameterObject as T;
}
