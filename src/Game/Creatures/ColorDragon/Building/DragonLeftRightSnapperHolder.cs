namespace Marrowvale.Game.Creatures;

/// <summary>A holder that turns a dragon to face its way.</summary>
public class DragonLeftRightSnapperHolder : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;

    public HorseSnapDirection GetDirection() => m_Direction;

    public override void Snap(Snapper snapper)
    {
        Flip(snapper);
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Flip(snapper);
        base.SnapSilent(snapper);
    }

    public void Flip(Snapper snapper) => m_Direction.Turn(snapper);
}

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

/// <summary>A kit's dragon holder whose ribbons fly for as long as a dragon that was put there stays.</summary>
public class ColorDragonPlayGroundSH : DragonCompositionSH
{
    public VerletImpuls[] m_Impulses = [];

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        foreach (var impulse in m_Impulses)
        {
            impulse.SetTime(float.MaxValue);
            impulse.DoImpuls();
        }
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Array.ForEach(m_Impulses, impulse => impulse.SetTime(0));
    }
}
