/*
 * Keeps neck, tail and head in order through a turn: the dragger restores the chains' shapes
 * around the base's flip, then tells the head rotator, which works out mirroring and angle afresh
 * each frame.
 */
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
            // Verlet motion lies in the gap between present and past positions, so a leftover jump
            // would fling the chain.
            chain.ResetMotionWithInternalPosition();
        }
        m_Head.SetFlip(flip);
    }
}

/// <summary>Points the Dragon's head the way that the end of its neck leans.</summary>
public class DragonHeadRotator : Component
{
    public Node m_DirAtom = null!;
    public Node m_CenAtom = null!;
    public float m_ZRotationStart;
    public float m_ZRotationMul;
    public float m_ZRotationOnFlip;
    public bool m_Flip;

    public void SetFlip(bool flip) => m_Flip = flip;

    public override void OnFrame()
    {
        var neck = (m_DirAtom.Position - m_CenAtom.Position).XY;
        var across = m_Flip ? -neck.X : neck.X;
        // Degrees from straight up: across 1 and up 0 give 90, while across -1 gives -90, wrapped
        // to 270 and mirrored.
        var lean = Maths.Repeat(float.RadiansToDegrees(MathF.Atan2(across, neck.Y)), 360);
        var mirrored = across < 0;
        Node.LocalScale = new(mirrored ? -1 : 1, 1, 1);
        Node.LocalAngles = new(0, 0, m_ZRotationStart - lean * m_ZRotationMul + (mirrored ? m_ZRotationOnFlip : 0));
    }
}
