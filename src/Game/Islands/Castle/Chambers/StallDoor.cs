namespace Marrowvale.Game.Islands.Castle;

/// <summary>The door of the toilet's stall, which hides what is in its closet once it has swung shut. On is open.</summary>
public class StallDoor : Simple2StateObjectWithActionDown
{
    private const float SwingSeconds = 0.8f;
    private const float SilentSeconds = 0.05f;

    public TweenRotationLinear m_RotateTween = null!;
    public SoundType m_OpenSound;
    public SoundType m_CloseSound;
    public Closet m_Closet = null!;

    public override void ResetState()
    {
        base.ResetState();
        Hide(true);
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        base.ApplyState(data);
        if (m_On)
        {
            Hide(false);
        }
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_RotateTween.duration = silent ? SilentSeconds : SwingSeconds;

        // Playing takes the first step, which is also the last if the door stands there already.
        m_RotateTween.onFinished = () => RotationFinished(on);
        m_RotateTween.Play(on);
        if (!silent)
        {
            Node.PlaySound(on ? m_OpenSound : m_CloseSound);
        }

        if (on)
        {
            Hide(false);
        }
    }

    public void RotationFinished(bool on)
    {
        RunChilds<PhysicsPolygon>(body => body.ConvertPolygon());
        if (!on)
        {
            Hide(true);
        }
    }

    private void Hide(bool hides) => m_Closet.AddHider(GetHashCode(), hides);
}
