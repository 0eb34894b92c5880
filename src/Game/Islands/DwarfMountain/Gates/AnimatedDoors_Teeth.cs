namespace Marrowvale.Game.Islands.DwarfMountain;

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
