namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Doors that open and shut at a touch.</summary>
public class PlaygroundDoors : AnimatedDoors
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On, silent: false);
    }
}
