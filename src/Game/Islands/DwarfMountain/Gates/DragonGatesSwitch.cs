/*
 * Sets the gate and the lever's own clip from one SetOn, so that both get the same state and the
 * same silence.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The lever that works a gate.</summary>
public class DragonGatesSwitch : Simple2StateObjectWithActionDown
{
    public DragonGates m_Gates = null!;
    public OptiTwoStateAnimation m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Belongs to the touch; SetOn itself doesn't play it.
        Node.PlaySound(MountainSounds.Lever);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Gates.SetOn(on, silent);
        m_Animation.Play(on, silent);
    }
}
