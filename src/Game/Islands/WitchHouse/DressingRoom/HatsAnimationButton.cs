namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A button that winds the hat rack along.</summary>
public class HatsAnimationButton : OptiMomentAnimationButton
{
    public Node m_SnapperHoldersRoot = null!;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.ClosetScroll);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    public override void MoveMade()
    {
        StaticRunChilds<HatsAnimationSnapperHolder>(m_SnapperHoldersRoot, peg => peg.MoveMade());
        StaticRunChilds<PhysicsBody>(m_SnapperHoldersRoot, body => body.Refresh());
        m_Audio?.Pause(false);
    }

    public override void MoveStop()
    {
        base.MoveStop();
        m_Audio?.Pause(true);
    }
}

/// <summary>A peg of the turning hat rack; it and its hat are out of reach while they are on the hidden side.</summary>
public class HatsAnimationSnapperHolder : SnapperHolder
{
    /// <summary>The hidden side is below this.</summary>
    public Node m_Treshhold = null!;

    public override void PostLoad()
    {
        base.PostLoad();
        MoveMade();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        this.EnableBodiesBelow(snapper.Node, true);
    }

    public void MoveMade() =>
        RunChilds<PhysicsBody>(body =>
            body.EnableBy(body.GetRoot().Position.Y > m_Treshhold.Position.Y, this.HashKey())
        );
}
