namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The ball lies on the ground for a moment before it flies home.</summary>
public class RovidavBallIdleGroundPlacementModel : StandardIdlePlacementModel
{
    private float m_Time = 2;

    public override void Construct()
    {
        base.Construct();
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if ((m_Time -= Clock.PhysicsDelta) <= 0)
        {
            RovidavBallDownPlacementModel.ReturnBall(clearInertion: true, m_Parent);
            m_Time = float.MaxValue;
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
