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
