namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The horn on the fuel station's sign, which calls the colour dragons to be filled.</summary>
public class Rovidav_GasSignHorn : ColorDragonCallCenterRadius
{
    public const string BlowClip = "HornBlow";

    public ClipPlayer m_Animation = null!;
    public SoundType m_SoundType;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Pressed = true;
        if (!m_Animation.IsPlaying(BlowClip))
        {
            m_Animation.Play(BlowClip);
            Signal();
        }
    }

    public override void Signal()
    {
        Node.PlaySound(m_SoundType);
        base.Signal();
    }
}
