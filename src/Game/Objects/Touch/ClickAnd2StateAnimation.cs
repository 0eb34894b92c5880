namespace Marrowvale.Game.Objects;

/// <summary>A door, lid or switch with a clip and a sound for each way. With only one of the sounds it stays silent.</summary>
public class ClickAnd2StateAnimation : Simple2StateObjectWithActionDown
{
    public OptiTwoStateAnimation? m_Animation;
    public SoundType m_OnSound;
    public SoundType m_OffSound;

    public override void SetOn(bool on, bool silent)
    {
        var changed = on != m_On;
        m_On = on;
        Animate(m_Animation, silent, OnFinish);
        if (changed && !silent && !m_OnSound.IsNull() && !m_OffSound.IsNull())
        {
            Node.PlaySound(on ? m_OnSound : m_OffSound);
        }
    }

    public virtual void OnFinish(bool on) { }
}
