namespace Marrowvale.Game.Objects;

/// <summary>A switch that flips at every touch.</summary>
public class Simple2StateObjectWithActionDown : Simple2StatesObject
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On);
    }
}
