namespace Marrowvale.Game.Creatures;

/// <summary>The grip on a dragon's head: for as long as a finger holds it, the dragon breathes fire.</summary>
public class ColorDragonHeadControl : InteractableObject
{
    public ColorDragonHeadSwitching m_PositionSwitch = null!;
    public ColorDragonFire m_Fire = null!;

    /// <summary>The nodes whose own bodies make up the grip.</summary>
    public Node[] m_PhysicsBodyParents = [];

    /// <summary>The body by which the head is picked up in the kit.</summary>
    public PhysicsBody m_HeadColliderConpositor = null!;
    private bool _isOnDragon;

    public override void OnCreate()
    {
        base.OnCreate();
        EnableHeadControl(false, this.HashKey());
        Hold(false);
    }

    public void PostCharacterCreate()
    {
        _isOnDragon = true;
        EnableHeadControl(true, this.HashKey());
        m_HeadColliderConpositor.EnableBy(false, this.HashKey());
    }

    /// <summary>Loading switches on every body of a loose part.</summary>
    public override void PostLoad() => EnableHeadControl(_isOnDragon, this.HashKey());

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Hold(true);
        SetPlacementModelMoreActive(false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Hold(false);
        SetPlacementModelMoreActive(true);
        GetParentObject()?.Run<ColorDragonHint>(gauge => gauge.StopHint());
    }

    public void EnableHeadControl(bool on, string key)
    {
        foreach (var body in m_PhysicsBodyParents.SelectMany(parent => parent.GetAll<PhysicsBody>()))
        {
            body.EnableBy(on, key);
        }
    }

    public void SetPlacementModelMoreActive(bool on) =>
        GetParentObject()?.Run<ColorDragonBehaviourModel>(dragon => dragon.SetMoreActiveOnAuto(on));

    private void Hold(bool held)
    {
        m_PositionSwitch.SetControl(held);
        m_Fire.EnableFire(held);
        m_Fire.SetPushed(held);
    }
}
