namespace Marrowvale.Game.Creatures;

/// <summary>The seat on a colour dragon's back; with a rider in it, the dragon flies.</summary>
public class ColorDragonCharacterSH : HorseSHA
{
    protected override bool TakesOff => true;

    public override void Snap(Snapper snapper)
    {
        // It leaves its house, where it lay smaller, and would blow its rider up.
        m_Horse.Node.LocalScale /= MathF.Abs(m_Horse.Node.WorldScale.Y);
        base.Snap(snapper);
        m_Horse.ResolvePosture();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Horse.ResolvePosture();
    }
}
