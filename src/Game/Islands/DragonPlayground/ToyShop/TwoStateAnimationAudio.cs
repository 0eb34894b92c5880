namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Plays sounds at the events of a clip that runs both ways: "IN_" keys only forward, "OUT_" keys only back.</summary>
public class TwoStateAnimationAudio : InteractableObject
{
    public const string Forward = "IN_";
    public const string Backward = "OUT_";

    public OptiTwoStateAnimation m_Controller = null!;
    public string[] m_Keys = [];

    /// <summary>A sound for each key.</summary>
    public SoundType[] m_Sounds = [];
    public Node? m_AudioPosition;

    private AudioElement? m_Audio;

    public void PlayOnKey(string key)
    {
        if (key.Contains(m_Controller.IsForwardDirection() ? Backward : Forward, StringComparison.Ordinal))
        {
            return;
        }

        m_Audio?.Stop();
        var index = Array.IndexOf(m_Keys, key.Replace(Forward, "").Replace(Backward, ""));
        if (index >= 0)
        {
            m_Audio = (m_AudioPosition.OrNull() ?? Node).PlaySound(m_Sounds[index]);
        }
    }
}
