namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The button that shuts the room of diamonds again.</summary>
public class DiamondsSecretRoomButton : PushUpInsideDoubleImageButton
{
    public DiamondsSecretRoom m_Room = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void Do()
    {
        // A wall that is shut already would not move, and so would never hide the contents again.
        if (m_Room.IsOn())
        {
            m_Room.SetOn(false, silent: false);
        }
    }
}
