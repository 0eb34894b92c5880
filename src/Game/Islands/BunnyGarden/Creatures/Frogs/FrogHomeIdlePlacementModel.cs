/*
 * Times a frog's shots at its flies. Each physics step first lets the base check whether the swarm
 * has moved, then runs a countdown that stands still off screen. At zero, Hunt shoots and draws a
 * new pause.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog among its flies catches one every few seconds, but only while the child can see it.</summary>
public class FrogHomeIdlePlacementModel : FrogIdlePlacementModelBase
{
    private const int StepsPerLook = 10;
    private const float ShortestPause = 2;
    private const float LongestPause = 5;

    private float m_ShootTime = 0.01f;
    private int m_Hash;
    private bool m_InScreen;

    public override void Construct()
    {
        base.Construct();
        m_Hash = Frog.GetHome()?.GetHash() ?? 0;
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        // The base step may have switched the state and ended this model, which must then not
        // shoot.
        if (m_Destructed)
        {
            return;
        }
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook == 0)
        {
            m_InScreen = CameraControll.Instance.IsInScreen(GetTransform().Position, 0);
        }
        if (m_InScreen && m_ShootTime > 0 && (m_ShootTime -= Clock.PhysicsDelta) <= 0)
        {
            Hunt(Frog.GetHome()!);
        }
    }

    private void Hunt(FrogHome home)
    {
        // The count rises when the last fly is caught and the swarm moves, so the frog decides
        // anew.
        if (home.GetHash() != m_Hash)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
            return;
        }
        Run<FrogShooter>(tongue => tongue.Shoot(home.GetSootingPosition()));
        m_ShootTime = Rng.Range(ShortestPause, LongestPause);
    }
}
