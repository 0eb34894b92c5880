using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Pops the key off the leg, into the finger that has pulled the leg nearly as far as it goes.</summary>
public class KeyLegReleaser : InteractableObject
{
    private const float StretchToPop = 0.95f;

    public VerletController m_Controller = null!;
    public KeyLegSH m_Holder = null!;

    private int m_Index;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Index = index;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        if (
            m_Controller.GetDistance() / m_Controller.m_LimitDistance > StretchToPop
            && m_Holder.GetAnySnappedSnapper() is { } key
        )
        {
            m_Holder.ForcedRelease(key);
            InputProcess.Instance.ForceObjectDown(key.Node, key.Node.Position, m_Index, null);
        }
    }
}

/// <summary>A holder whose contents no finger can reach, like the key on the stretchy leg.</summary>
public class KeyLegSH : SnapperHolder
{
    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.EnableBodiesBelow(snapper.Node, false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        this.EnableBodiesBelow(snapper.Node, true);
    }
}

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
