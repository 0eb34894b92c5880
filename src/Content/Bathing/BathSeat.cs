namespace Marrowvale.Content.Bathing;

/// <summary>A seat in water, in which the bather goes on eating, and out of which they come dripping.</summary>
internal sealed class BathSeat : WaterLevelSnapperHolder
{
    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var bather in GetSnappedSnappers().OfType<Snapper>())
        {
            LetEat(bather);
        }
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        LetEat(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<WetEffect>(wet => wet.Set());
    }

    /// <summary>The mouth's body was switched off together with the skirt's.</summary>
    private static void LetEat(Snapper bather)
    {
        foreach (
            var body in bather.Node.GetAllBelow<MouthEater>().SelectMany(mouth => mouth.GetAllBelow<PhysicsBody>())
        )
        {
            body.EnableBy(true, SkirtKey);
        }
    }
}
