namespace Marrowvale.Game.Kits.Shipbuilding;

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
        Run<BubblesEffect>(foam => foam.AutoFoundEntities());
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
