namespace Marrowvale.Game.Props;

/// <summary>Stirs up a resting swarm for as long as a finger is down on its object.</summary>
public class ZigZagOnActionDown : InteractableObject
{
    public RandomZigZagReturnHub m_Hub = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Hub.Active(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Hub.Active(false);
    }
}
