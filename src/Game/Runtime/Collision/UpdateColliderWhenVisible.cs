namespace Marrowvale.Game.Runtime;

/// <summary>Keeps a moving part's body near it while this is switched on, and the body off otherwise.</summary>
public class UpdateColliderWhenVisible : AdvancedBehaviour_Old
{
    private const int StepsBetweenRefreshes = 10;

    public PhysicsBody m_Body = null!;

    public override void OnActivate() => m_Body.EnableBy(true, this.HashKey());

    public override void OnDeactivate() => m_Body.OrNull()?.EnableBy(false, this.HashKey());

    public override void OnPhysicsStep()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsBetweenRefreshes == 0)
        {
            m_Body.Refresh();
        }
    }
}
