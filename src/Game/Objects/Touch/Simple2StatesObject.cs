namespace Marrowvale.Game.Objects;

/// <summary>Something that is on or off, and is saved so.</summary>
public class Simple2StatesObject : InteractableObject
{
    public bool m_On;

    public override void OnActivate() => SetOn(m_On, silent: true);

    public void SetOn(bool on) => SetOn(on, silent: false);

    /// <summary>Every change comes through here. A silent one shows its result at once, without a sound.</summary>
    public virtual void SetOn(bool on, bool silent) => m_On = on;

    public bool IsOn() => m_On;

    public override void PreLoad()
    {
        base.PreLoad();
        SetOn(false, silent: true);
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_On };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            SetOn(saved.ValueB, silent: true);
        }
    }

    /// <summary>Plays a clip forward for on and backward for off, if there is one.</summary>
    private protected void Animate(
        OptiTwoStateAnimation? animation,
        bool silent,
        OptiTwoStateAnimationDelegate finished
    )
    {
        if (animation != null)
        {
            animation.Play(m_On, silent);
            animation.SetAnimationEndMethod(finished);
        }
    }
}
