/*
 * Plays one clip backwards on a press to open the doors and forwards on release to shut them, as
 * long as the machine holds no ice cream.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The ice cream machine's glass doors, which a finger holds open while the machine rests.</summary>
public class SweetsMachineDoors : InteractableObject
{
    public SweetsMachine m_Machine = null!;
    public ClipPlayer m_Animation = null!;
    public string m_DoorsAnimation = "SweetsMachine_IceCreamDoors";

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Slide(speed: -1, from: 1);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Slide(speed: 1, from: 0);
    }

    private void Slide(float speed, float from)
    {
        // The doors' own clip may be interrupted by the next slide, but any other clip on this
        // player blocks it.
        if (m_Machine.HasIceCream || (m_Animation.IsAnyPlaying && !m_Animation.IsPlaying(m_DoorsAnimation)))
        {
            return;
        }
        m_Animation.Play(m_DoorsAnimation);
        var doors = m_Animation[m_DoorsAnimation]!;
        doors.Speed = speed;
        // Each slide starts from its own end of the clip, 1 for opening and 0 for shutting,
        // wherever the last one had got to.
        doors.NormalizedTime = from;
        Node.PlaySound(MountainSounds.Floor2.IceMachineDoorSlide);
    }
}
