namespace Marrowvale.Game.Objects;

/// <summary>Something that opens and shuts with a clip when code tells it to.</summary>
public class Simple2StateAnimation : Simple2StatesObject
{
    public OptiTwoStateAnimation? m_Animation;

    public override void SetOn(bool on, bool silent)
    {
        m_On = on;
        Animate(m_Animation, silent, OnFinish);
    }

    public virtual void OnFinish(bool on) { }

    public void ToggleState(bool on, bool silent) => SetOn(on, silent);
}
