namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Doors that stand open exactly while each of their locks holds something.</summary>
public class AnimatedDoors : DragonGates
{
    /// <summary>The particles that play while the doors move.</summary>
    public List<ParticleEmitter> m_ContinuesParticles = [];

    /// <summary>The locks.</summary>
    public List<SnapperHolder> m_SnapperHolders = [];
    public HideCandidates? m_HiddenObjects;
    public List<PhysicsBody> m_OwnPhysicBodiesEnabledOnClose = [];

    public override void OnActivate() => Refresh(silent: true);

    public override bool Refresh(bool silent)
    {
        var open = m_SnapperHolders.TrueForAll(holder => holder.GetAnySnappedSnapper() != null);
        SetOn(open, silent);
        return open;
    }

    public override void SetOn(bool on, bool silent)
    {
        var moves = !silent && on != m_On;
        base.SetOn(on, silent);
        RunParticles(moves);
        if (moves)
        {
            SetHideState(HideState.NoPhysics);
        }
        else if (silent)
        {
            SetHideState(AtRest(on));
        }
    }

    public override void AnimationFinished(bool on)
    {
        base.AnimationFinished(on);
        SetHideState(AtRest(on));
        RunParticles(false);
    }

    public virtual void SetHideState(HideState state)
    {
        m_HiddenObjects?.SetState(state);
        m_OwnPhysicBodiesEnabledOnClose.ForEach(body => body.EnableBy(state == HideState.NoVisual, this.HashKey()));
    }

    private static HideState AtRest(bool open) => open ? HideState.Normal : HideState.NoVisual;

    private void RunParticles(bool run) =>
        m_ContinuesParticles.ForEach(run ? effect => effect.Play() : effect => effect.Stop());
}

/// <summary>Doors that are a mouth, and sparkle after a move if none of their teeth is missing.</summary>
public class AnimatedDoors_Teeth : AnimatedDoors
{
    private const float SecondsBetweenChecks = 5;

    /// <summary>The gaps between the teeth.</summary>
    public List<SnapperHolder> m_SnapperHolderForCheck = [];
    public ParticleEmitter m_ClosedParticles = null!;

    private float m_lastTime;

    public override void AnimationFinished(bool on)
    {
        base.AnimationFinished(on);
        if (Clock.Time - m_lastTime < SecondsBetweenChecks)
        {
            return;
        }

        m_lastTime = Clock.Time;
        if (m_SnapperHolderForCheck.TrueForAll(gap => gap.GetAnySnappedSnapper() != null))
        {
            m_ClosedParticles.Play();
            Node.PlaySound(MountainSounds.Floor1.ElevatorClosedTeeth);
        }
    }
}

/// <summary>A glass dome with a lock: what is under it can be seen, but reached only while it is open.</summary>
public class DomeAnimatedDoors : AnimatedDoors
{
    public Node m_InsideTransform = null!;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        this.EnableBodiesBelow(m_InsideTransform, on);
    }
}
