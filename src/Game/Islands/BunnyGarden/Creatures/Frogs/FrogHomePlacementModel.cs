namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A frog hops after its flies: the walk runs one hop ahead, and each hop catches up with it.</summary>
public class FrogHomePlacementModel : AutomaticsMovePlacementModel
{
    /// <summary>The crouch before a hop, and the landing after it.</summary>
    private const float SecondsOnGround = 0.25f;

    private Vec3 m_NextPosition;
    private Vec3 m_HomePosition;
    private float m_AnimTime;
    private float m_AnimTimeInitial;

    private FrogBehaviourModel Frog => (FrogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        m_AnimTime = m_AnimTimeInitial = this.Animate(AnimalSteps.RunClip);
        Restart(AnimalSteps.IdleClip);
        (m_HomePosition, m_NextPosition) = (Frog.GetHome()!.GetHomePosition(), OwnGamePosition);
        BuildPath();

        // While the game stands still there is no looking ahead, and the first hop is on the spot.
        for (var ahead = 0f; ahead < m_AnimTimeInitial && Clock.Delta > 0; ahead += Clock.Delta)
        {
            base.Update();
        }
        StartJump();
    }

    public override void Update()
    {
        base.Update();
        m_AnimTime -= Clock.Delta;
        if (m_AnimTime > 0)
        {
            return;
        }
        if (Frog.IsInActionRange())
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
            m_Path = null;
        }
        else if (Frog.GetHome()!.GetHomePosition() != m_HomePosition)
        {
            m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
        }
        else
        {
            StartJump();
            m_AnimTime = m_AnimTimeInitial;
        }
    }

    public override Vec3 GetFinalPosition() => m_HomePosition;

    public override void SetPosition(Vec3 p) => m_NextPosition = p;

    private void StartJump()
    {
        Restart(AnimalSteps.RunClip);
        FreshTween()
            .Position(m_NextPosition, m_AnimTimeInitial - 2 * SecondsOnGround, OwnDepth)
            .Delay(SecondsOnGround)
            .Go();
    }

    private void Restart(string clip) => Run<BeeAnimator>(animator => animator.StopPlay(clip));
}
