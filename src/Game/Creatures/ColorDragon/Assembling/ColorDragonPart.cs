namespace Marrowvale.Game.Creatures;

/// <summary>A part of the dragon kit, which stops being a thing of its own when it becomes part of a dragon.</summary>
public class ColorDragonPart : InteractableObject
{
    /// <summary>Bodies that only the kit needs.</summary>
    public Node? m_NeckColliders;

    public void CleanParts()
    {
        Strip<ObjectBottom>();
        RunChilds<DynamicObject>(movable => movable.Disable());
        Strip<DynamicObject>();
        Strip<BehaviourModelBase>(behaviour => behaviour is not VerletDynamicBehaviourModel);
        Strip<CompositorSnapper>();
        Strip<CompositorConnectionMarker>();
        Strip<CompositorSnapperHolderPhysicsCircle>();
        Strip<CompositorSnapperPhysicsCircle>();
        Strip<CompositorSnapperHolder>();
        m_NeckColliders.OrNull()?.Destroy();
    }

    private void Strip<T>(Func<T, bool>? only = null)
        where T : Component
    {
        foreach (var component in GetAllBelow<T>().Where(only ?? (_ => true)))
        {
            component.DestroyNow();
        }
    }
}
