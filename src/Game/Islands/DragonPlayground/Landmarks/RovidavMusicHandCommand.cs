namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Passes an event of the music hand's clip on to the hand.</summary>
public class RovidavMusicHandCommand : Component
{
    public RovidavMusicHand m_Hand = null!;

    public void Signal() => m_Hand.Signal();
}

/// <summary>A hand that makes music while it is held, and whose tune calls the colour dragons.</summary>
public class RovidavMusicHand : ColorDragonCallCenterRadius
{
    public const string RunClip = "Run";
    public const string IdleClip = "Idle";

    private const float FadeSeconds = 0.3f;

    public ClipPlayer m_Animation = null!;
    public SoundType m_SoundType;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        m_Pressed = true;
        m_Animation.CrossFade(RunClip, FadeSeconds);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.CrossFade(IdleClip, FadeSeconds);
    }

    public override void Signal()
    {
        Node.PlaySound(m_SoundType);
        base.Signal();
    }
}
