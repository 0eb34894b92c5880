namespace Marrowvale.Game.Kits;

/// <summary>Lets a ship be washed and worked on as one thing, or part by part.</summary>
public class ShipCompositionRootingCore : ShipCompositorRooting
{
    public override void PostLoad()
    {
        base.PostLoad();
        DoShip();
    }

    public void DoShip()
    {
        // A passenger's patches are its own, and leave with it.
        var slots = Array.FindAll(
            GetAllBelow<Putos>(),
            slot => StaticGetParentObject(slot.Node)!.Node.Has<ShipObjectType>()
        );
        Run<BubblesEffect>(foam => foam.TakeEntities(slots));
        ShipShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, Node);
    }

    public void DoParts()
    {
        Run<BubblesEffect>(foam =>
        {
            foam.RemoveAllEntities();
            foam.ForgetEntities();
            foam.RefreshParticles();
        });
        ShipShapes.SetRoots(Node, PhysicsBodyType.DynamicInteraction, null);
    }
}
