namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The ball on its own wings. Unlike a dragon, it answers no horn or bell.</summary>
public class RovidavBallAutoFlyPlacementModel : LeviathanInertionAutoFlyPlacementModel
{
    public override void Construct()
    {
        if (m_Parameters is null)
        {
            return;
        }

        base.Construct();
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
    }
}
