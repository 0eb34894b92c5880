namespace Marrowvale.Game.Props;

/// <summary>The reach of a part, which always stands for the object that it is in.</summary>
public class CompositorSnapperPhysicsCircle : CompositorConnectionPhysicsCircle
{
    public override Node GetRoot()
    {
        if (this == null)
        {
            return Missing("transform");
        }

        var owner = InteractableObject.StaticGetParentObject(Node);
        var root = owner?.Node ?? Node;
        return root != null ? root : Missing(owner is null ? "own object" : "parent object");
    }

    private static Node Missing(string what)
    {
        Log.Info($"HIDDEN. CompositorSnapperPhysicsCircle {what} == null");
        return null!;
    }
}
