using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The inside of the witch's crooked house: hall, stage, potion kitchen, dressing room and nursery.</summary>
internal static class CottageWing
{
    public static ArtSheet Drawing => Sheet("Hall");

    public static ArtSheet Sheet(string name) => WitchIsland.Sheet($"Cottage/{name}");

    public static void Furnish(Floor wing)
    {
        CottageHall.Furnish(wing);
        CottageStage.Furnish(wing.AddWing(Sheet("Stage")));
        PotionKitchen.Furnish(wing.AddWing(Sheet("PotionKitchen")));
        DressingRoom.Furnish(wing.AddWing(Sheet("DressingRoom")));
        CottageNursery.Furnish(wing.AddWing(Sheet("Nursery")));
    }

    /// <summary>A wall hook for whatever has a loop, with a toy on it at first.</summary>
    public static void Hook(this Floor room, string name, Func<Toy> toy)
    {
        var hook = room.Prop(name);
        hook.AddHolder(() => new UniversalVerticalSnappreHolder { m_SnapTransformName = Household.Loop });
        hook.Answers(new MotionClip("Swing", 1.1f).Wobble("", 14), PickSounds.Metal);
        room.Put(toy, hook["Spot"]).HangingBy(Household.Loop);
    }

    /// <summary>
    /// A sideways swipe turns the marker "Hub" about the upright, and carries the drawings round it. They keep facing
    /// the child, and pass behind what is drawn at the hub's depth.
    /// </summary>
    /// <returns>The spinner, and the drawings as they hang.</returns>
    public static (T Spinner, Thing[] Hanging) AddCarousel<T>(this Prop prop, ArtPart[] drawings, float radius)
        where T : BabyBedToys, new()
    {
        const float Depth = 0.35f;
        const float SeenFromAbove = 82;
        var hub = prop["Hub"];
        var squeezed = new Node("Squeezed", hub) { LocalScale = new(1, 1, Depth / radius) };
        var wheel = new Node("Wheel", new Node("Level", squeezed) { LocalAngles = new(SeenFromAbove, 0, 0) });
        var hanging = drawings.Select(
            (art, i) =>
            {
                var pin = new Node($"Pin{i + 1}", wheel);
                pin.LocalPosition = Vec2.FromAngle(360f * i / drawings.Length) * radius;
                var hook = hub.MarkAt("Hook", pin.Position);
                hook.Add(() => new TrackPositionOfTransform { m_Transform = pin });
                return Thing.On(hook, art);
            }
        );
        return (prop.Add(() => new T { m_Rotator = wheel }), [.. hanging]);
    }
}
