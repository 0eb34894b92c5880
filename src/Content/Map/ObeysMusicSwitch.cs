namespace Marrowvale.Content.Map;

/// <summary>Mutes a zone of the map with the music switch: the map outlives every change of it.</summary>
internal sealed class ObeysMusicSwitch : Component
{
    /// <summary>A loop that was muted while the map was hidden waits for its owner to resume it.</summary>
    public override void OnActivate() => Get<AudioZone>()!.m_Audio?.Pause(false);

    public override void OnFirstFrame() => Get<AudioZone>()!.m_Audio?.GetObject()?.Add<AudioMuteController>();
}
