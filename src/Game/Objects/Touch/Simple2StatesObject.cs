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

/// <summary>A switch that flips at every touch.</summary>
public class Simple2StateObjectWithActionDown : Simple2StatesObject
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On);
    }
}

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

/// <summary>Something that opens or shuts with a clip at every touch.</summary>
public class Simple2StateAnimationWithActionDown : Simple2StateAnimation
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetOn(!m_On);
    }
}
