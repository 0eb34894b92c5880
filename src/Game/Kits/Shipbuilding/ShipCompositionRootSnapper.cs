namespace Marrowvale.Game.Kits;

/// <summary>Lets a ship be docked or parked, and counts it for as long as it is out of the station.</summary>
public class ShipCompositionRootSnapper : Snapper
{
    private static ShipRegistrator? Fleet => RegisterManager.Find<ShipRegistrator>();

    public override void PostLoad()
    {
        base.PostLoad();
        SetPhysicsSingleRooted(true);

        // The dock may have had its turn already, and an unfinished ship must stay in its chains.
        SceneObjectHelper.GetParent<ShipComposition>(Node)?.RouteTouches(inside: false);
        RegisterShip(GetSnapperHolder());
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        Fleet?.Unregister(this.HashKey());
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        RegisterShip(snapperHolder);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        RegisterShip(null);
    }

    public void RegisterShip(SnapperHolder? holder)
    {
        if (holder is ShipConstructorSH)
        {
            Fleet?.Unregister(this.HashKey());
        }
        else
        {
            Fleet?.Register(this.HashKey(), Node);
        }
    }

    /// <summary>On, a finger on any part takes the ship; off, it takes that part.</summary>
    public void SetPhysicsSingleRooted(bool on)
    {
        if (on)
        {
            ShipShapes.SetRoots(Node, PhysicsBodyType.Click, Node);
        }
        else
        {
            RunChilds<ShipObjectType>(part => part.SetRooted());
        }
    }

    public void SetRootedForDisplacement(Node t) => ShipShapes.SetRoots(Node, PhysicsBodyType.Click, t);
}
