namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A room of diamonds behind a wall, which gives way after two seconds of drilling.</summary>
public class DiamondsSecretRoom : Simple2StateObjectWithActionDown
{
    private const float SecondsToDrill = 2;

    public OptiTwoStateAnimation m_Animation = null!;
    public HideCandidates? m_HiddenObjects;
    public ParticleEmitter m_OpenParticles = null!;
    public ParticleEmitter m_CloseParticles = null!;

    /// <summary>The drilling that is still needed.</summary>
    private float m_Time = SecondsToDrill;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Time = on ? float.MinValue : SecondsToDrill;
        m_Animation.SetAnimationEndMethod(OnAnimationFinished);
        m_Animation.Play(on, silent);
        if (silent)
        {
            SettleContents(on);
            return;
        }

        m_HiddenObjects.OrNull()?.SetState(HideState.NoPhysics);
        m_CloseParticles.Play();
        if (on)
        {
            m_OpenParticles.Play();
        }
    }

    public void OnAnimationFinished(bool on)
    {
        SettleContents(on);
        if (on)
        {
            Node.PlaySound(CastleSounds.MagicDust);
        }
    }

    /// <summary>One frame of drilling.</summary>
    public void Drill()
    {
        if (m_Time > 0 && (m_Time -= Clock.Delta) <= 0)
        {
            SetOn(true, silent: false);
        }
    }

    private void SettleContents(bool shown) =>
        m_HiddenObjects.OrNull()?.SetState(shown ? HideState.Normal : HideState.NoVisual);
}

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
