namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A sprinkler: a tap switches it, and while it is on it waters everything around it.</summary>
public class WaterSprinkler : Waterer
{
    private const float LoopVolume = 0.4f;

    public ParticleEmitter m_WaterFX = null!;
    public bool m_Spraying;
    public SoundType m_ToggleSound = CastleSounds.Null;
    public Node? m_GroundCover;
    public PhysicsBody? m_GroundPhysicsBody;

    private AudioElement? m_Audio;

    /// <summary>A tap is no pick and no drop, and must not sound like them.</summary>
    private bool m_MuteSounds;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(GardensSounds.WaterSprinkler, new Volume(LoopVolume));
        SetSprinklerState(m_Spraying, silent: true);
    }

    public override void OnPhysicsStep()
    {
        if (m_Spraying && IsOnBeat)
        {
            SafeRun(Water);
        }
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Spraying };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            SetSprinklerState(saved.ValueB, silent: true);
        }
    }

    public void ToggleSprinkler(bool silent) => SetSprinklerState(!m_Spraying, silent);

    public void SetSprinklerState(bool on, bool silent)
    {
        m_WaterFX.Emitting = m_Spraying = on;
        m_Audio?.Pause(!on);
        if (!silent)
        {
            Node.PlaySound(m_ToggleSound);
        }
    }

    public void SetMuteSounds(bool mute) => m_MuteSounds = mute;

    public bool CheckMuteSounds() => m_MuteSounds;

    /// <summary>The sprinkler looks the same on any ground, so there is nothing to switch.</summary>
    public void EnableGroundCover(bool enable) { }
}
