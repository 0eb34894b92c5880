/*
 * Ties the leg's particles to the inherited steps: they follow the loaded state, start with the
 * opening and stop as closing begins, before the delayed call that shuts the door.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The leg in the wall, which sparkles while it is out.</summary>
public class RovidavLegActionWait : EnigmaButtonActionWait
{
    public Node m_Particles = null!;

    public override void PostLoad(bool e)
    {
        base.PostLoad(e);
        m_Particles.SetEmitting(e);
    }

    public override void StartOpen()
    {
        base.StartOpen();
        m_Particles.SetEmitting(true);
    }

    public override void StartClose()
    {
        base.StartClose();
        m_Particles.SetEmitting(false);
    }
}
