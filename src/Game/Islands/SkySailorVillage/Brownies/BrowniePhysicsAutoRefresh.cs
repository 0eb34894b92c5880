namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Keeps the bodies of a brownie, which no placement model moves, where the brownie is.</summary>
public class BrowniePhysicsAutoRefresh : AdvancedBehaviour_Old
{
    private const int StepsPerRefresh = 30;

    public override void OnPhysicsStep()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerRefresh == 0)
        {
            Run<PhysicsBody>(body => body.Refresh());
        }
    }
}
