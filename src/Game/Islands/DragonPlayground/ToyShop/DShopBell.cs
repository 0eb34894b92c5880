/*
 * Rings a shop bell at each touch and then signals the call that it inherits from
 * ColorDragonCallCenterRadius.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The shop's bell, which brings the colour dragons.</summary>
public class DShopBell : ColorDragonCallCenterRadius
{
    public const string RingClip = "DShop_BellRing";

    public ClipPlayer m_Animation = null!;
    public SoundType m_SoundType;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Pressed = true;
        // Stopped first so that a touch during a ring starts the clip from its beginning.
        m_Animation.Stop();
        m_Animation.Play(RingClip);
        Node.PlaySound(m_SoundType);
        Signal();
    }
}
