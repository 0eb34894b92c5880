namespace Marrowvale.Content.Building;

/// <summary>What is let go a little above a basket falls into it, as it would have landed right before or behind it.</summary>
internal static class BasketBelow
{
    /// <summary>From the rim to a little above the handle.</summary>
    private const float Above = 1.3f;

    /// <summary>The basket that takes it if nobody else has a use for it, and at which depth that is offered.</summary>
    /// <param name="front">The depth of the nearest shut door, behind which nothing takes it.</param>
    public static (SnapperHolder Basket, float Depth)? Find(
        Snapper thing,
        StandardStandardPostDragPlacementModel fall,
        float front
    )
    {
        var (foot, landing) = (FeetHolder.FootOf(thing.Node), FeetHolder.LandingOf(thing.Node));
        var isOnTable = fall.FindLanding().Collider is { Node.LocalAngles.X: 0 };
        var baskets =
            from basket in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<UnlimitedAnySnapperHolder>()
            // Chests, heaps and pails have a reach of their own.
            where basket.GetType() == typeof(UnlimitedAnySnapperHolder) && basket.Node.Has<DynamicObject>()
            let rim = basket.GetSnapTransform(0).Position
            where foot > rim.Y && foot < rim.Y + Above && !(isOnTable && landing > rim.Y) && rim.Z < front
            let aside = Math.Abs(basket.Node.Position.X - thing.Node.Position.X)
            where aside < basket.m_Width / 2
            // What its carrier is given is meant for them.
            where basket.GetAbove<CharacterBase>() is null && basket.CanSnap(thing)
            orderby aside
            select basket;
        return baskets.FirstOrDefault() is { } nearest ? (nearest, Math.Min(front, BeforeFeet(fall))) : null;
    }

    /// <summary>Only what nobody has a use for falls at their feet.</summary>
    private static float BeforeFeet(StandardStandardPostDragPlacementModel fall) =>
        fall.GetPostDragResolver()!
            .OffersOf<Node>()
            .Where(it => it.Taker.Parent?.Has<FeetHolder>() == true)
            .Select(it => MathF.BitDecrement(it.Offer.Zet))
            .Append(float.MaxValue)
            .Min();
}
