namespace Marrowvale.Game.Props;

/// <summary>The shape changer's hatch. On is open.</summary>
public class DiamondShapeChangerDoor : Simple2StatesObject
{
    public OptiTwoStateAnimation m_Animation = null!;

    /// <summary>Takes the touch that opens it, and covers the diamond meanwhile.</summary>
    public PhysicsSingleCircle m_ColliderOpen = null!;

    /// <summary>Takes the touch that shuts it.</summary>
    public PhysicsSingleCircle m_ColliderClose = null!;

    internal SoundType SoundOfState =>
        m_On ? MountainSounds.Floor1.DiamondMachineClose : MountainSounds.Floor1.DiamondMachineOpen;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Animation.Play(on, silent);
        m_ColliderOpen.EnableBy(!on, this.HashKey());
        m_ColliderClose.EnableBy(on, this.HashKey());
    }

    public void ToggleOn() => SetOn(!m_On, silent: false);
}
