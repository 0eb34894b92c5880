namespace Marrowvale.Game.Objects;

/// <summary>The handle of a rope: while a finger holds it, the rope's end follows it.</summary>
public class VerletInteractableObject : InteractableObject
{
    public VerletController m_Controller = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.Position = m_Controller.GetAtom().Node.Position;
        Hold(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Hold(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        Hold(false);
    }

    private void Hold(bool held)
    {
        m_Controller.Hold(held);
        m_Controller.RegisterToSystem(held);
    }
}
