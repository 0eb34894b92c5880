namespace Marrowvale.Game.Creatures;

/// <summary>The voice, and the size in the tray, that a part gives to the dragon built with it.</summary>
public class ColorDragonCharDataSelector : Component
{
    public DataObject m_ParameterObject = null!;
    public float m_VoicePitch = 1;

    public DataObject ReturnCharData() => m_ParameterObject;

    public float ReturnCharVoicePitch() => m_VoicePitch;
}
