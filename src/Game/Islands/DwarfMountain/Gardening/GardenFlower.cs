/*
 * Plays a flower's growth with its particles and a delayed sound, then passes to the idle clip if
 * one is named. PostLoad starts that idle clip directly, without the growth.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A magic flower, which shoots up out of a plant house or a pot.</summary>
public class GardenFlower : InteractableObject
{
    public const string GrowClip = "MagicFlowerGrow";
    private const float SoundDelay = 0.1f;

    public ClipPlayer m_FlowerAnim = null!;
    public ParticleEmitter? m_GrowParticles;
    public SoundType m_GrowSound = CastleSounds.Null;
    public string m_IdleAnimationName = "";

    public override void PostLoad()
    {
        if (m_IdleAnimationName.Length > 0)
        {
            m_FlowerAnim.Play(m_IdleAnimationName);
        }
    }

    public virtual void FlowerGrowStart()
    {
        m_FlowerAnim.Play(GrowClip);
        if (m_IdleAnimationName.Length > 0)
        {
            // Queued rather than played, because Play would cut the growth short.
            m_FlowerAnim.Queue(m_IdleAnimationName);
        }
        m_GrowParticles.OrNull()?.Play();
        Node.PlaySound(m_GrowSound, SoundDelay);
    }
}
