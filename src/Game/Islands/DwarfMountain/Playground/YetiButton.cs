/*
 * Do reverses whatever state the doors report, so the button keeps none of its own and stays right
 * when the doors are moved by touch.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The stone button that works the yeti's doors.</summary>
public class YetiButton : PushUpInsideDoubleImageButton
{
    public PlaygroundDoors m_Doors = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(MountainSounds.Floor3.RockButton);
    }

    public override void Do()
    {
        m_Doors.SetOn(!m_Doors.IsOn(), silent: false);
        Node.PlaySound(MountainSounds.Floor3.RockGateSlide);
    }
}
