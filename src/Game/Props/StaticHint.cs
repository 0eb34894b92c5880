namespace Marrowvale.Game.Props;

/// <summary>Shows how a prop is used, when it is touched or when the prop asks.</summary>
public class StaticHint : TimedHint
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_ActionDownCatch)
        {
            StartHint();
        }
    }
}
