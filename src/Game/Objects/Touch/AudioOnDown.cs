namespace Marrowvale.Game.Objects;

/// <summary>Answers a touch with a sound, and with one more picked by chance if there is a choice.</summary>
public class AudioOnDown : InteractableObject
{
    private const int Draws = 1_000_000;

    public SoundType m_Sound;
    public SoundType[] m_RandomSoundFromArray = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(m_Sound);
        if (m_RandomSoundFromArray.Length > 0)
        {
            Node.PlaySound(m_RandomSoundFromArray[Rng.Range(0, Draws) % m_RandomSoundFromArray.Length]);
        }
    }
}
