namespace Marrowvale.Game.Islands.Castle;

/// <summary>Keeps the playing instruments of an island in step, and has the characters near them dance.</summary>
public class MusicBandLogic : RegisterManagerModuleBase<MusicBandAudioClass>
{
    public float m_MinDistanceForDance;

    private readonly Dictionary<int, List<Vec2>> m_PositionsMap = [];

    /// <summary>Where each kind's tune last stopped.</summary>
    private readonly Dictionary<InstrumentMusicType, float> m_MusicTime = [];

    public bool Register(MusicBandAudioClass audio, InstrumentMusicType musicType)
    {
        if (!Register(audio.HashKey(), audio))
        {
            return false;
        }

        RefreshDancingOutside();
        SyncAudio(musicType, audio);
        return true;
    }

    public bool Unregister(MusicBandAudioClass audio)
    {
        var time = audio.GetTime();
        if (!Unregister(audio.HashKey()))
        {
            return false;
        }

        m_MusicTime[audio.GetMusicType()] = time;
        RefreshDancingOutside();
        return true;
    }

    /// <summary>To be called when an instrument has been moved.</summary>
    public void RefreshDancingOutside()
    {
        RebuildPositionsMap();
        RefreshDancing();
    }

    /// <param name="character">Any component on the character's root.</param>
    public bool IsDancing(Component character)
    {
        var position = character.Node.Position;
        return m_PositionsMap.Count > 0
            && m_PositionsMap.TryGetValue(FloorOf(position), out var instruments)
            && instruments.Exists(instrument => Vec2.Distance(instrument, position.XY) < m_MinDistanceForDance);
    }

    private static int FloorOf(Vec3 position) => CameraControll.Instance.Floorer.GetFloorByPosition(position);

    private void RebuildPositionsMap()
    {
        m_PositionsMap.Clear();
        foreach (var floor in m_ObjectsDic.Values.Select(audio => audio.GetTransform().Position).GroupBy(FloorOf))
        {
            m_PositionsMap[floor.Key] = [.. floor.Select(position => position.XY)];
        }
    }

    private void RefreshDancing()
    {
        foreach (var character in Get<InGameCharactersRegistrator>()?.GetObjectsArrayCopy() ?? [])
        {
            character.OrNull()?.Run<BehaviourModelBase>(behaviour => behaviour.GetCurModel()?.RefreshActionAnimation());
        }
    }

    private void SyncAudio(InstrumentMusicType musicType, MusicBandAudioClass newcomer)
    {
        var band = m_ObjectsDic.Values.Where(audio => audio != newcomer && audio.GetMusicType() == musicType).ToList();
        var time = band.FirstOrDefault()?.GetTime() ?? m_MusicTime.GetValueOrDefault(musicType);
        band.ForEach(audio => audio.SetTime(time));
        newcomer.SetTime(time);
    }
}

/// <summary>The looping tune of one instrument, which is a member of the band while it plays.</summary>
[Transient]
public class MusicBandAudioClass : Identified
{
    private const float FadeSeconds = 0.2f;

    private readonly InstrumentMusicType m_MusicType;
    private readonly Node m_Transform;
    private readonly SoundType m_Sound;
    private AudioElement? m_Audio;

    public MusicBandAudioClass(Node transform, SoundType sound, InstrumentMusicType musicType, float panning)
    {
        m_Transform = transform;
        m_Sound = sound;
        m_MusicType = musicType;
        m_Audio = transform.PrepareLoop(sound, new PauseStopTime(FadeSeconds), new AudioPan(panning));
    }

    private static MusicBandLogic? Band => RegisterManager.Find<MusicBandLogic>();

    public void On()
    {
        m_Audio?.Pause(false);
        Band?.Register(this, m_MusicType);
    }

    public void Off()
    {
        Band?.Unregister(this);
        m_Audio?.Pause(true);
    }

    public void ResetState()
    {
        m_Audio?.Stop();
        m_Audio = m_Transform.PrepareLoop(m_Sound, new PauseStopTime(FadeSeconds));
        Band?.Unregister(this);
    }

    public float GetTime() => m_Audio?.GetTime() ?? 0;

    public void SetTime(float time) => m_Audio?.SetTime(time);

    public InstrumentMusicType GetMusicType() => m_MusicType;

    public Node GetTransform() => m_Transform;
}
