namespace Marrowvale.Game.Creatures;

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
