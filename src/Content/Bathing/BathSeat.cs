namespace Marrowvale.Content.Bathing;

/// <summary>A seat in water, in which the bather goes on eating, and out of which they come dripping.</summary>
internal sealed class BathSeat : WaterLevelSnapperHolder
{
    /// <summary>How deep an animal or baby sits, whose height is measured up to the ears.</summary>
    private const float DepthOfAnimal = 0.35f;

    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var bather in GetSnappedSnappers().OfType<Snapper>())
        {
            bather.Node.LetEat(true, SkirtKey);
        }
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        // The mouth's body was switched off together with the skirt's.
        snapper.Node.LetEat(true, SkirtKey);
    }

    public override void SnapSilent(Snapper snapper) =>
        Afloat(
            snapper.Node,
            () =>
            {
                base.SnapSilent(snapper);
                return null;
            }
        );

    public override Node? PlayDefaultParticles(Node snapper) =>
        Afloat(snapper, () => base.PlayDefaultParticles(snapper));

    private static Node? Afloat(Node bather, Func<Node?> measure)
    {
        var bottom = bather.Get<ObjectBottom>();
        if (bottom == null || bottom.m_DrawnHeight < bottom.m_LeviathanHeight)
        {
            return measure();
        }
        var height = bottom.m_DrawnHeight;
        bottom.m_DrawnHeight *= DepthOfAnimal;
        var result = measure();
        bottom.m_DrawnHeight = height;
        return result;
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<WetEffect>(wet => wet.Set());
    }
}
