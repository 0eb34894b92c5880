/*
 * Switches a shower between running and dry, with SetOn as the one place where tubs, sounds,
 * particles and the water's body change together. Init must prepare the loop first, since SetOn
 * only pauses or resumes it.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The shower's handle (dušo rankena): a touch turns the water on or off for its tubs.</summary>
public class DusoRankena : Simple2StateObjectWithActionDown
{
    public const string SpinTrigger = "Spin";

    public ParticleEmitter m_Water = null!;
    public PhysicsBody m_WaterCollBody = null!;
    public SoundType m_OpenSoundType;
    public SoundType m_CloseSoundType;
    public SoundType m_LoopSoundType;
    public BathtubSH[] m_SnapperHolders = [];
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(m_LoopSoundType);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Array.ForEach(m_SnapperHolders, tub => tub.SetWet(on));
        // Silence drops only the handle's spin and the single open or close sound; the tubs, the
        // loop, the body and the emission must follow the state even then.
        if (!silent)
        {
            Get<StateAnimator>()?.SetTrigger(SpinTrigger);
            Node.PlaySound(on ? m_OpenSoundType : m_CloseSoundType);
        }

        m_Audio?.Pause(!on);
        m_WaterCollBody.EnableBy(on, this.HashKey());
        Misc.EnableEmission(m_Water, on);
    }
}
