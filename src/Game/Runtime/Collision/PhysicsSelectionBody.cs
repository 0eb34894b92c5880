namespace Marrowvale.Game.Runtime;

/// <summary>The body by which a thing in the tray is picked; it ignores keys and is filed only for one query.</summary>
public class PhysicsSelectionBody : PhysicsCapsule
{
    public override void DoEnable() { }

    public override void DoDisable() { }

    public void SetOwnEnable(bool e)
    {
        if (e)
        {
            base.DoEnable();
        }
        else
        {
            base.DoDisable();
        }
    }

    public override void OnTearDown() => SetOwnEnable(false);
}
