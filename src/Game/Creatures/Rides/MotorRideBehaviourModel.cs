namespace Marrowvale.Game.Creatures;

/// <summary>A ride that hums and moves while it is in the air.</summary>
public abstract class MotorRideBehaviourModel : LeviathanInertionBehaviourModel
{
    private const float FadeSeconds = 0.3f;

    public SoundType m_AudioType;
    public ClipPlayer? m_Animation;
    public string m_IdleAnimationName = "";
    public string m_FlyAnimationName = "";

    protected AudioElement? m_Audio;

    public override void SetFlyMode(bool fly)
    {
        m_Fly = fly;
        if (fly && m_Audio == null)
        {
            m_Audio = Node.PrepareLoop(m_AudioType);
        }
        m_Audio.OrNull()?.Pause(!fly);
        m_Animation.OrNull()?.CrossFade(fly ? m_FlyAnimationName : m_IdleAnimationName, FadeSeconds);
    }

    // A floor that comes back starts the player on its first clip, whatever the ride was doing.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_Fly)
        {
            SetFlyMode(true);
        }
    }
}
