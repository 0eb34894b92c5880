namespace Marrowvale.Game.Creatures;

/// <summary>The finished dragon's place in the kit; the kit's ghosts go when a dragon comes, and return when it leaves.</summary>
public class DragonCompositionSH : DragonLeftRightSnapperHolder
{
    public DragonComposition m_Composition = null!;

    public override bool CanSnap(Snapper snapper) => !m_Composition.ContainsNotTemplateParts() && base.CanSnap(snapper);

    public override void Snap(Snapper snapper)
    {
        m_Composition.DestroyTemplateParts();
        base.Snap(snapper);
    }

    public override void FastSnap(Snapper snapper)
    {
        base.FastSnap(snapper);
        m_Composition.DestroyTemplateParts();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Composition.CreateTemplateParts();
    }
}
