namespace Marrowvale.Game.Scene;

/// <summary>Gives each background loop its volume, and none to any while the music is switched off.</summary>
public sealed class AmbienceManager : AdvancedBehaviour_Old
{
    public static AmbienceManager Instance = null!;

    public AmbienceRecord[] m_Volumes = [];
    public float m_AmbienceVolumeMul = 1;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>The volume for a clip's name; one that is not listed plays at 1, without the common factor.</summary>
    public float GetVolume(string s)
    {
        if (!SoundManager.Instance.IsMusicEnabled())
        {
            return 0;
        }
        int index = Array.FindIndex(m_Volumes, record => record.Key == s);
        return index < 0 ? 1 : m_AmbienceVolumeMul * m_Volumes[index].Volume;
    }
}

/// <summary>The volume of the background loop whose clip has this name.</summary>
public readonly record struct AmbienceRecord(string Key, float Volume);
