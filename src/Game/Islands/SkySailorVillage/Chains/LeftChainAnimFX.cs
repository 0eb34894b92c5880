/*
 * Chooses a splash sound and a particle emitter from two things read at the moment of the call:
 * whether the switch is on, and whether anything hangs on the holder. PlayWaterFX sends an on
 * switch to the drip emitters and an off switch to the down emitters.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Splashes and drips as the chains pass the water's surface; their clip calls it.</summary>
public class LeftChainAnimFX : Component
{
    public ParticleEmitter m_DownChainParticles = null!;
    public ParticleEmitter m_DownChestParticles = null!;
    public ParticleEmitter m_DripChainParticles = null!;
    public ParticleEmitter m_DripChestParticles = null!;
    public LeftChainSnapperHolder m_ChestSH = null!;
    public LeftChainsSwitch m_Switch = null!;
    public Node m_SoundPos = null!;

    private bool HasChest => m_ChestSH.GetAnySnappedSnapper() != null;

    public void PlayWaterFX()
    {
        if (m_Switch.IsOn())
        {
            PlayOutParticles();
        }
        else
        {
            PlayInParticles();
        }
    }

    public void PlayOutParticles()
    {
        m_SoundPos.PlaySound(CastleSounds.WaterSplash);
        (HasChest ? m_DripChestParticles : m_DripChainParticles).Play();
    }

    /// <summary>
    /// A hanging chest changes both sound and particles here, while on the way out it changes the
    /// particles alone.
    /// </summary>
    public void PlayInParticles()
    {
        m_SoundPos.PlaySound(HasChest ? CastleSounds.WaterSplashStronger : CastleSounds.WaterSplash);
        (HasChest ? m_DownChestParticles : m_DownChainParticles).Play();
    }
}
