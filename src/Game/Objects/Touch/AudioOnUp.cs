namespace Marrowvale.Game.Objects;

/// <summary>Plays a sound when the finger lets go.</summary>
public class AudioOnUp : InteractableObject
{
    public SoundType m_Sound;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Node.PlaySound(m_Sound);
    }
}
