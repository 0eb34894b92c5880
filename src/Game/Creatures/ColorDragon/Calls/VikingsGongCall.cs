namespace Marrowvale.Game.Creatures;

/// <summary>A gong or drum that all fliers circle as soon as it is struck.</summary>
public class VikingsGongCall : ColorDragonCallCenterRadius
{
    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Call();
        CallSteps.Strike(m_Animation);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallSteps.Strike(m_Animation);
    }
}
