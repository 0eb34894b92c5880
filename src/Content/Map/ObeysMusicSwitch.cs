namespace Marrowvale.Content.Map;

/// <summary>Mutes a zone of the map with the music switch: the map outlives every change of it.</summary>
internal sealed class ObeysMusicSwitch : Component
{
    public override void OnLateFrame()
    {
        if (Get<AudioZone>()?.m_Audio?.GetObject() is { } sound)
        {
            sound.Add<AudioMuteController>();
            Enabled = false;
        }
    }
}
