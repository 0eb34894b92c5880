namespace Marrowvale.Game.Islands.Castle;

/// <summary>A fish that leaps out of the water, and can be caught while it is in the air.</summary>
public class FishJumping : InteractableObject
{
    private const float ShortestAbsence = 3;
    private const float LongestAbsence = 6;

    public SoundType[] m_JumpingSounds = [];

    /// <summary>Its looks, each with a body; one is shown at a time.</summary>
    public Node[] m_FishTransforms = [];

    private PhysicsBody? m_PhysicsBody;
    private ParticleEmitter m_StartParticle = null!;
    private ParticleEmitter m_EndParticle = null!;
    private StateAnimator m_Animator = null!;

    public override void Init()
    {
        base.Init();
        m_StartParticle = Node["JumpStartParticle"].Get<ParticleEmitter>()!;
        m_EndParticle = Node["JumpEndParticle"].Get<ParticleEmitter>()!;
        m_Animator = Get<StateAnimator>()!;
        SwapFish();
        DoRoutine(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_PhysicsBody?.EnableBy(false, this.HashKey());
    }

    /// <summary>A leap that the child left in the middle never gets to its end event.</summary>
    public override void OnDeactivate() => SetCatchable(false);

    public void SwapFish()
    {
        var chosen = Rng.Pick(m_FishTransforms);
        foreach (var fish in m_FishTransforms)
        {
            fish.SetActive(fish == chosen);
            this.EnableBodiesBelow(fish, false);
        }
        m_PhysicsBody = chosen.GetAllBelow<PhysicsBody>(includeInactive: true)[0];
    }

    /// <summary>The fish leaves the water.</summary>
    public void StartParticle() => Splash(m_StartParticle, catchable: true);

    /// <summary>The fish dives in again.</summary>
    public void EndParticle() => Splash(m_EndParticle, catchable: false);

    public void PlayJumpSound() => Node.PlaySound(Rng.Pick(m_JumpingSounds));

    /// <summary>Switches the bodies on this node itself.</summary>
    public void DoRoutine(bool enable) => Run<PhysicsBody>(body => body.EnableBy(enable, this.HashKey()));

    /// <summary>The fish was caught: another takes its place in a while.</summary>
    public void RestartFish()
    {
        DoRoutine(false);
        m_Animator.SetTrigger("Stop");
        StopAllRoutines();
        SwapFish();
        StartRoutine(FishJump());
    }

    public IEnumerator FishJump()
    {
        yield return Wait.Seconds(Rng.Range(ShortestAbsence, LongestAbsence));
        m_Animator.SetTrigger("Start");
    }

    /// <summary>The leap is so wide that a touch would look for the body in the wrong place.</summary>
    public IEnumerator PhysicsRefreshMethod()
    {
        while (true)
        {
            m_PhysicsBody?.Refresh();
            yield return null;
        }
    }

    private void Splash(ParticleEmitter drops, bool catchable)
    {
        PlayJumpSound();
        drops.Play();
        SetCatchable(catchable);
    }

    private void SetCatchable(bool catchable)
    {
        DoRoutine(catchable);
        m_PhysicsBody?.EnableBy(catchable, this.HashKey());
    }
}

/// <summary>Puts a fish into the hand that catches the leaping one.</summary>
public class FishJumpingIC : ObjectInstanceCreator
{
    public FishJumping m_FishJumping = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_FishJumping.RestartFish();
    }
}
