namespace Marrowvale.Game.Runtime;

/// <summary>The long body of a button on the screen.</summary>
public class PhysicsButtonCapsule : PhysicsCapsule
{
    public override void Init()
    {
        base.Init();
        PhysicsButtons.Instance?.AddButton(this);
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        PhysicsButtons.Instance?.RemoveButton(this);
    }
}
