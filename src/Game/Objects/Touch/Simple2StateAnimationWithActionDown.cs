namespace Marrowvale.Game.Objects;

/// <summary>Something that opens or shuts with a clip at every touch.</summary>
public class Simple2StateAnimationWithActionDown : Simple2StateAnimation
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On);
    }
}
