namespace Marrowvale.Content.Building;

/// <summary>
/// Gives large props what <see cref="Prop.LetsScroll"/> does, unless they follow a finger: a swipe can often begin
/// nowhere else.
/// </summary>
internal static class Swipes
{
    /// <summary>About a quarter of the view's height.</summary>
    private const float Large = 2.3f;

    /// <summary>Call it last: saves know a component by its number.</summary>
    public static void AddTo(Island island)
    {
        foreach (var thing in island.Floors.SelectMany(floor => Touched(floor.Whole)).Where(IsLarge))
        {
            if (thing.GetAll<InteractableObject>() is [_, ..] parts && !Array.Exists(parts, NeedsDrags))
            {
                thing.Add<StandardStaticByPassBehaviourModel>();
            }
        }
    }

    private static IEnumerable<Node> Touched(Node floor) =>
        floor
            .GetAllBelow<PhysicsBody>(includeInactive: true)
            .Where(body => body.m_BodyType == PhysicsBodyType.Click)
            .Select(body => body.GetRoot())
            .Distinct();

    /// <summary>A bottle counts with the machine that it is a part of.</summary>
    private static bool IsLarge(Node thing)
    {
        var whole = thing.GetAbove<StaticObject>()?.Node ?? thing;
        var pictures = whole.GetAllBelow<Drawable>().Where(it => it is SpriteView or MeshView).ToArray();
        var corners = pictures.SelectMany(it => new[] { it.Bounds.XY.Min, it.Bounds.XY.Max }).ToArray();
        return Rect.Around(corners) is var area && MathF.Max(area.Width, area.Height) > Large;
    }

    /// <summary>Whether a drag means something else to it, such as taking a toy from it or turning it.</summary>
    private static bool NeedsDrags(InteractableObject part) =>
        part is BehaviourModelBase or LiquidContainer or ObjectInstanceCreator
        || ((Action<Vec3>)part.ActionStay).Method.DeclaringType != typeof(InteractableObject);
}
