namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Makes an obstacle the net of a goal.</summary>
public class RovidavBallGatesMarker : RovidavBallMarker
{
    public RovidavBallNumberTable m_Table = null!;
    public bool m_Right;

    public void HitMade() => m_Table.AddGoal(m_Right);
}
