/*
 * Moves a gate between open and shut through SetOn, which starts the clip and the sounds; the
 * animator reports the end to AnimationFinished, which stops the rumble and plays particles. m_On
 * holds the state last asked for, which the clip may not have reached yet. CellGateClickAnim flips
 * that state at a touch, and DragonGatesSwitch passes on its own. Init must come first, as it
 * hooks up the callback and prepares the loop.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A gate that a clip opens and shuts, with a rumble while it moves and particles when it arrives.</summary>
public class DragonGates : InteractableObject
{
    /// <summary>Runs forward to open.</summary>
    public OptiTwoStateAnimation m_Animator = null!;
    public List<ParticleEmitter>? m_UpParticles;
    public List<ParticleEmitter>? m_DownParticles;
    public SoundType m_AudioLoopSound;
    public SoundType m_AudioOpenSound;
    public SoundType m_AudioCloseSound;
    protected AudioElement? m_Audio;
    public bool m_On;

    public override void Init()
    {
        m_Animator.SetAnimationEndMethod(AnimationFinished);
        m_Audio = Node.PrepareLoop(m_AudioLoopSound);
    }

    public override void OnActivate() => SetOn(m_On, silent: true);

    public override void PostLoad()
    {
        base.PostLoad();
        Refresh(silent: true);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    /// <returns>Whether it is open.</returns>
    public virtual bool Refresh(bool silent)
    {
        // Applies the stored state again; an override may work it out afresh, as AnimatedDoors
        // does from its locks.
        SetOn(m_On, silent);
        return m_On;
    }

    public virtual void SetOn(bool on, bool silent)
    {
        m_Animator.Play(on, silent);
        // Compares with the old m_On, which is why that is assigned last. The rumble runs only for
        // an audible change of state, while the open or close sound plays on every call that isn't
        // silent.
        m_Audio?.Pause(silent || on == m_On);
        if (!silent)
        {
            Node.PlaySound(on ? m_AudioOpenSound : m_AudioCloseSound);
        }

        m_On = on;
    }

    public virtual void AnimationFinished(bool on)
    {
        // Opening falls back on m_DownParticles only if m_UpParticles is null; an empty list plays
        // nothing.
        m_Audio?.Pause(true);
        ((on ? m_UpParticles : null) ?? m_DownParticles)?.ForEach(effect => effect.Play());
    }

    public bool IsOn() => m_On;
}

/// <summary>A gate that opens and shuts at a touch, and is saved so.</summary>
public class CellGateClickAnim : DragonGates
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // A touch in mid-move turns the gate round, since m_On already holds the target.
        SetOn(!m_On, silent: false);
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_On };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            // Silent, so a restored gate makes neither rumble nor opening sound.
            SetOn(saved.ValueB, silent: true);
        }
    }
}

/// <summary>The lever that works a gate.</summary>
public class DragonGatesSwitch : Simple2StateObjectWithActionDown
{
    public DragonGates m_Gates = null!;
    public OptiTwoStateAnimation m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(MountainSounds.Lever);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Gates.SetOn(on, silent);
        m_Animation.Play(on, silent);
    }
}
