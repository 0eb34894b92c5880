/*
 * Counts m_Time down in physics steps and, when it runs out, plays a random clip with random
 * volume and pitch, then draws a new wait. Each sound runs on its own; m_Audio holds just the
 * latest. The music switch is read in Init, which disables the zone if it is off.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A place where one of a few short sounds, such as bird calls, is heard now and then.</summary>
public sealed class MultiAudioZone : InteractableObject
{
    private const int ClipDraws = 100000;

    public SoundClip[] m_SoundSource = [];
    public float m_Distance = AudioController.DefaultDistance;
    public float m_MinTime = 1;
    public float m_MaxTime = 10;
    public float m_MinPitch = 0.7f;
    public float m_MaxPitch = 1.3f;
    public float m_VolumeMul = 1;
    public float m_MinVolume = 0.7f;
    public float m_MaxVolume = 1.3f;
    public bool m_MapAudio;

    private float m_Time;

    /// <summary>The last sound played.</summary>
    public AudioElement? m_Audio { get; private set; }

    public override void Init()
    {
        base.Init();
        RandomizeTime();
        if (!SoundManager.Instance.IsMusicEnabled())
        {
            Enabled = false;
        }
    }

    public override void OnPhysicsStep()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time >= 0 || m_SoundSource.Length == 0)
        {
            return;
        }
        AudioParameter[] parameters =
        [
            new Volume(m_VolumeMul * Rng.Range(m_MinVolume, m_MaxVolume)),
            new AudioPitch(Rng.Range(m_MinPitch, m_MaxPitch)),
            .. AudioZone.Reach(m_Distance, m_MapAudio),
        ];
        // The remainder keeps the index inside the array: with 3 clips a draw of 7 picks index 1.
        SoundClip clip = m_SoundSource[Rng.Range(0, ClipDraws) % m_SoundSource.Length];
        m_Audio = SoundManager.Instance.CreateAudio(clip, 0, loop: false, Node, inGame: true, parameters);
        // The wait runs from the start of a sound, not its end, so long clips can overlap.
        RandomizeTime();
    }

    public void RandomizeTime() => m_Time = Rng.Range(m_MinTime, m_MaxTime);

    public float GetVolume() => m_VolumeMul;

    /// <summary>
    /// Applies from the next sound on; one already playing keeps its volume.
    /// </summary>
    public void SetVolume(float v) => m_VolumeMul = v;
}
