namespace Marrowvale.Game.Foundation;

/// <summary>A part of a rope: an atom, a constraint or a controller. It may add a state to its system's document.</summary>
public class VerletObject : AdvancedBehaviour_Old
{
    /// <summary>The part's state as JSON, or nothing.</summary>
    public virtual string Save() => "";

    public virtual void Load(string state) { }

    public VerletSaveEntity BaseSave(VerletSaveEntity entity, string state)
    {
        entity.SequenceIndex = GetSequenceIndex();
        entity.Path = GetPath();
        entity.State = state;
        return entity;
    }

    public int GetSequenceIndex() => Array.IndexOf(GetAll<VerletObject>(), this);

    /// <summary>The path from the nearest system down to this part's node.</summary>
    public string GetPath()
    {
        var names = new Stack<string>();
        for (var node = Node; node != null && !node.Has<VerletSystem>(); node = node.Parent)
        {
            names.Push(node.Name);
        }
        return string.Join('/', names);
    }
}
