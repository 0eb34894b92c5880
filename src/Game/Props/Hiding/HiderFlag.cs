namespace Marrowvale.Game.Props;

/// <summary>A flag that sparkles while it hides something, and gives it up once it has been raised.</summary>
public class HiderFlag : ClickAnd2StateAnimation
{
    public ParticleEmitter m_Particles = null!;
    public HideCandidates m_HideCandidates = null!;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Misc.EnableEmission(m_Particles, !on);
        m_HideCandidates.SetState(silent ? AtRest(on) : HideState.NoPhysics);
    }

    public override void OnFinish(bool on)
    {
        RunChilds<PhysicsBody>(body => body.Refresh());
        m_HideCandidates.SetState(AtRest(on));
    }

    private static HideState AtRest(bool on) => on ? HideState.Normal : HideState.NoVisual;
}
