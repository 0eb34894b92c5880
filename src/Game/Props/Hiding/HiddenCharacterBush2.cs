namespace Marrowvale.Game.Props;

/// <summary>A cover that opens at a touch; whoever is behind it comes within reach, and greets the finder.</summary>
public class HiddenCharacterBush2 : ClickAnd2StateAnimation
{
    /// <summary>The bodies below these are live while it is open.</summary>
    public Node[] m_OnBodies = [];

    /// <summary>The bodies below these are live while it is closed.</summary>
    public Node[] m_OffBodies = [];

    public ExpressionType m_RevealExpression;
    public float m_RevealDelay;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Array.ForEach(m_OnBodies, branch => this.EnableBodiesBelow(branch, on));
        Array.ForEach(m_OffBodies, branch => this.EnableBodiesBelow(branch, !on));
        if (on && !silent)
        {
            RunChilds<CharacterEmotions>(Greet);
        }
    }

    private void Greet(CharacterEmotions face)
    {
        face.ClearCoolDowns();
        face.PlayExpressionDelayed(m_RevealExpression, m_RevealDelay, loop: false, silent: false, cut: true);
    }
}

/// <summary>Poses the character that an island starts with in it, and takes nobody afterwards.</summary>
public class HiddenCharacterSnapperHolder : SnapperHolderAnimation
{
    public override bool CanSnap(Snapper snapper) => false;
}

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
