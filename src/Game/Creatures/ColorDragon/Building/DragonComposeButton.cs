namespace Marrowvale.Game.Creatures;

/// <summary>Opens the dragon kit, after freeing the dragon in it of whatever it carries and wears.</summary>
public class DragonComposeButton : DragonHouseComposeButton
{
    public SnapperHolder m_DragonHolder = null!;
    public ParticleEmitter[] m_InsideParticles = [];

    public override void Do()
    {
        // A station that refuses would leave the dragon untouchable.
        if (Stage.Find<CompositorFakeDialog>() != null)
        {
            return;
        }

        if (m_DragonHolder.GetAnySnappedSnapper() is { } dragon)
        {
            Unburden(dragon);
        }
        Array.ForEach(m_InsideParticles, glitter => glitter.Emitting = false);
        base.Do();
    }

    private void Unburden(Snapper dragon)
    {
        m_DragonHolder.ForcedRelease(dragon);
        dragon.Node.SetParent(null);
        dragon.RunChildsObjectScope<SnapperHolder>(holder => holder.ReleaseForced());
        dragon.RunChildsObjectScope<CharacterTrigger>(trigger => trigger.UnMountForcedAll());
        m_DragonHolder.FastSnap(dragon);
        ((DragonComposition)m_Composition).Freeze(dragon, this.HashKey());
    }
}

/// <summary>The tab of one type of dragon part.</summary>
public class DragonViewButton : CompositorViewButton
{
    public DragonViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
