namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The key that calls the dragon out of its wall; each time it goes back in, it fetches a gift.</summary>
public class RovidavWallDragonButton : PeepingButton
{
    public RovidavWallDragonController m_Controller = null!;
    public WallDragonMouthObject m_MouthObject = null!;

    private bool _isWithdrawing;

    protected override float WideEnough => 0.95f;

    public override void OnActivate()
    {
        base.OnActivate();

        // A door that was shutting when the floor was left never reports its end.
        if (_isWithdrawing)
        {
            StartRoutine(Delayed(() => RefreshColliders(m_On), 0));
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        if (!m_On)
        {
            m_MouthObject.AddObjectIfNeeded();
        }
    }

    public override void StartClose()
    {
        base.StartClose();
        _isWithdrawing = true;
    }

    public override void RefreshColliders(bool direction)
    {
        base.RefreshColliders(direction);
        _isWithdrawing = false;
        m_MouthObject.GetParentObject()?.RunChilds<PhysicsBody>(body => body.Refresh());
        if (!direction)
        {
            m_MouthObject.AddObjectIfNeeded();
        }
    }

    protected override void Peep(bool outside) =>
        m_Controller.SetTransform(outside ? m_Controller.m_AnimationTransform : m_Controller.m_StartTransform);
}
