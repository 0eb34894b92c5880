namespace Marrowvale.Content.Building;

/// <summary>The words for things to eat.</summary>
internal static class FoodWords
{
    private const float BelowMiddle = 0.28f;

    /// <summary>Food, which mouths, holders and bins take, and which can grow on a twig.</summary>
    public static T Edible<T>(this T toy, Rgba crumbs, params FoodType[] kinds)
        where T : Toy => toy.Edible<T, FoodParameters>(crumbs, kinds);

    /// <summary>Food with parameters of any class.</summary>
    public static T Edible<T, TFood>(this T toy, Rgba crumbs, params FoodType[] kinds)
        where T : Toy
        where TFood : FoodParameters, new()
    {
        toy.Add(() =>
            new TFood
            {
                m_TypeOfFood = [.. kinds],
                m_Color = crumbs,
                m_IsSpices = kinds.Contains(FoodType.Species),
            }
        );
        if (toy.Find(ExchangeObjectInstanceCreator.HangingMark) == null)
        {
            var top = new Vec2(toy.Art.Bounds.Center.X, toy.Art.Bounds.Top);
            toy.Root.MarkAt(ExchangeObjectInstanceCreator.HangingMark, top);
        }

        // The bite is a small spot, since a large fruit that is given into a small hand must not touch the mouth above it.
        // Food rides above the finger, and children aim now with the one, now with the other, so the spot is in between.
        var bite = toy.Art.Bounds.Center + Vec2.Down * BelowMiddle;
        Bodies.Circle(toy, bite, Bodies.SmallestRadius, PhysicsBodyType.StaticInteraction, toy);
        return toy.Tagged(FoodParameters.Tag).Body(PhysicsBodyType.DynamicInteraction).Recycles(TrashType.Food).Snaps();
    }
}
