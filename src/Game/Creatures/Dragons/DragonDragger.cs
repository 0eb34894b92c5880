using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Creatures;

/// <summary>Turns the Dragon round without whipping its neck and tail across.</summary>
public class DragonDragger : GriffinDragger
{
    public DragonHeadRotator m_Head = null!;

    public override void SetFlip(bool flip)
    {
        if (flip == m_Flip)
        {
            return;
        }
        var chains = GetAllBelow<VerletSystem>();
        var shapes = Array.ConvertAll(chains, chain => chain.Save());
        base.SetFlip(flip);
        foreach (var (chain, shape) in chains.Zip(shapes))
        {
            chain.Load(shape);
            chain.ResetMotionWithInternalPosition();
        }
        m_Head.SetFlip(flip);
    }
}
