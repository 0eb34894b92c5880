namespace Marrowvale.Game.Creatures;

/// <summary>The handle by which the Dragon's head is pulled about.</summary>
public class DragonVerletInteractableObject : InteractableObject
{
    public Dragon m_Dragon = null!;

    /// <summary>Its atom is where the handle starts.</summary>
    public VerletController m_Controller = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.Position = m_Controller.GetAtom().Node.Position;
        m_Dragon.SetDrag(true);
    }

    public override void ActionStay(Vec3 mousePosition) => m_Dragon.Dragging();

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Dragon.SetDrag(false);
    }
}
