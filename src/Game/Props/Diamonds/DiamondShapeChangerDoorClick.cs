namespace Marrowvale.Game.Props;

/// <summary>Opens or shuts the shape changer's hatch at a touch, unless a diamond is being cut.</summary>
public class DiamondShapeChangerDoorClick : InteractableObject
{
    public DiamondShapeChanger m_Changer = null!;
    public DiamondShapeChangerDoor m_Door = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!m_Changer.IsInProcess())
        {
            m_Door.ToggleOn();
            Node.PlaySound(m_Door.SoundOfState);
        }
    }
}
