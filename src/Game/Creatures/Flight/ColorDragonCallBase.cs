namespace Marrowvale.Game.Creatures;

/// <summary>The base of the bells, gongs and perches that summon fliers when touched.</summary>
public class ColorDragonCallBase : InteractableObject
{
    public override void ActionDown(Vec3 mousePosition, int index) => Call();

    /// <summary>Picks fliers and sends them off.</summary>
    public virtual void Call() { }

    public virtual void Call(BehaviourModelBase model) { }

    /// <summary>Puts a flier that has arrived into its next state.</summary>
    public virtual void ResolveCall(BehaviourModelBase model) { }

    public virtual void FlyerStart(CallBaseParameters parameters) =>
        parameters.Center = parameters.Position = Node.Position;

    public virtual void FlyerFixedUpdate(CallBaseParameters parameters) { }

    public virtual void RemoveThisCall(List<BehaviourModelBase> list) { }

    /// <summary>Strikes unsuitable fliers off a list of candidates.</summary>
    public virtual void Remove(List<BehaviourModelBase> list) { }
}
