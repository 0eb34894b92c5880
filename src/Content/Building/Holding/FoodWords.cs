namespace Marrowvale.Content.Building.Holding;

/// <summary>The words for things to eat.</summary>
internal static class FoodWords
{
    /// <summary>Mouths open for it and eat it, holders and bins take it, and it can grow on a twig.</summary>
    public static T Edible<T>(this T toy, Rgba crumbs, params FoodType[] kinds)
        where T : Toy => toy.Edible<T, FoodParameters>(crumbs, kinds);

    /// <summary>The same with parameters of any class.</summary>
    public static T Edible<T, TFood>(this T toy, Rgba crumbs, params FoodType[] kinds)
        where T : Toy
        where TFood : FoodParameters, new()
    {
        toy.Add<TFood>(food =>
        {
            (food.m_TypeOfFood, food.m_Color) = ([.. kinds], crumbs);
            food.m_IsSpices = kinds.Contains(FoodType.Species);
        });
        if (toy.Find(ExchangeObjectInstanceCreator.HangingMark) == null)
        {
            var top = new Vec2(toy.Art.Bounds.Center.X, toy.Art.Bounds.Top);
            toy.Root.MarkAt(ExchangeObjectInstanceCreator.HangingMark, top);
        }

        // It is eaten by its middle, or a large fruit given into a small hand would touch the mouth above it.
        Bodies.Circle(toy, toy.Art.Bounds.Center, Bodies.SmallestRadius, PhysicsBodyType.StaticInteraction, toy);
        return toy.Tagged(FoodParameters.Tag).Body(PhysicsBodyType.DynamicInteraction).Recycles(TrashType.Food).Snaps();
    }
}
