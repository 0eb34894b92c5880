namespace Marrowvale.Game.Objects;

/// <summary>A handle that holds several atoms at once, such as the seat of a swing.</summary>
public class MultipleVerletInteractableObject : InteractableObject
{
    public VerletController[] m_Controller = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Array.ForEach(m_Controller, controller => controller.Hold(true));
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Array.ForEach(m_Controller, controller => controller.Hold(false));
    }
}
