namespace Marrowvale.Game.Scene;

/// <summary>An arrow that scrolls a closet for as long as a finger rests on it.</summary>
public class ClosetButton : PushUpInsideDoubleImageButton
{
    public Closet m_Closet = null!;
    public float m_Direction;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        m_Closet.StartScroll(m_Direction, GetHashCode());
        Node.PlaySound(CastleSounds.Floor3.PianoOpen);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void TouchExits(Vec3 mousePosition)
    {
        base.TouchExits(mousePosition);
        m_Closet.StopScroll(m_Direction, GetHashCode());
        Node.PlaySound(CastleSounds.Floor3.PianoClose);
    }
}
