/*
 * Toggles the water on each call, but starts the handle clip and its squeak only if the clip is
 * not still running; the squeak follows m_IsOpen after the toggle.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The dwarfs' washbasin, whose handle turns with a squeak.</summary>
public class DwarfBedroom_Sink : Sink
{
    public const string HandleClip = "DwarfBedroom_WaterTap";

    public ClipPlayer m_Anim = null!;

    public override void TogglePouring()
    {
        base.TogglePouring();
        if (!m_Anim.IsPlaying(HandleClip))
        {
            m_Anim.Play();
            Node.PlaySound(m_IsOpen ? CastleSounds.Floor3.HandleSqueakOpen : CastleSounds.Floor3.HandleSqueakClose);
        }
    }
}
