namespace Marrowvale.Game.Objects;

/// <summary>Marks the root of one whole thing in the world; the node's name is its id in saves.</summary>
public class ObjectBase : InteractableObjectWithParameters
{
    public string GetId() => Node.Name;

    /// <summary>Names the object, dropping a copy's mark: "Apple (1)" becomes "Apple".</summary>
    public virtual void SetId(string id)
    {
        var open = id.IndexOf('(');
        var close = id.IndexOf(')');
        Node.Name = open >= 0 && close > open ? id[..Math.Max(open - 1, 0)] + id[(close + 1)..] : id;
    }

    /// <summary>Where the object hangs: "A/B" under plain nodes, "(id)/X" inside another object, "" at the root.</summary>
    public string GetSavePath() => PathFromObject(Node.Parent, addObjectId: true);
}

/// <summary>A fixed prop whose parts are saved under its id and reset before every load.</summary>
public class StaticObject : ObjectBase
{
    public override void OnActivate() => RegisterManager.Find<StaticObjectsRegistrator>()?.Register(this);

    public override void OnTearDown() => RegisterManager.Find<StaticObjectsRegistrator>()?.Unregister(this);
}
