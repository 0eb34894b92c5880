using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The flying car, and the rope that it is parked on.</summary>
[ToyBox]
internal static class Garage
{
    private const float RopeWidth = 0.09f;

    public static Toy FlyingCar()
    {
        var flying = new MotionClip(RideWords.Flying, 0.6f)
            .Looping()
            .Turn("Wing", -12, 30, -12)
            .ScaleY("Screw", 1, -1, 1, -1, 1)
            .Spin("FrontWheel", 0.5)
            .Spin("BackWheel", 0.5);
        var car = Toy.Of<VikingsCarBehaviourModel>(FarmToys.Sheet["FlyingCar"]).Body(PhysicsBodyType.Snapper);
        var hook = car.Add<FlyCarSnapper>(it => (it.m_Hook, it.m_HoleBlock) = (car["Hook"], car["HoleBlock"]));
        car.Ride<VikingsCarSnapperHolder, ScateboardMount>(
            CharacterAnimations.SitGround,
            VikingSounds.FlyCar_Flapper,
            flying
        );
        hook.m_CharacterSnapper = car.Get<VikingsCarSnapperHolder>();
        car.Add<FlipObjectDragger>(dragger =>
            (dragger.m_Model, dragger.m_CharacterSnapperHolderTransform) = (car["Model"], car["Spot"])
        );
        return car.Touchable().Touchable("Cockpit").Sounds(PickSounds.Car, DropSounds.Wood);
    }

    /// <summary>Makes a prop the parking place, with a rope from its part "RopeTop" to its part "RopeEnd".</summary>
    /// <returns>Where the car hovers.</returns>
    public static Node AddParking(Prop place)
    {
        var (top, end) = (place["RopeTop"], place["RopeEnd"]);
        place.AddHolder<CarPlaceSH>(
            parking =>
                (parking.m_RopeTransform, parking.m_InitialTransform, parking.m_SnapTransformName) = (
                    end,
                    place["RopeRest"],
                    "Berth"
                ),
            new() { m_SnapNames = [nameof(FlyingCar)] },
            [place["Spot"]]
        );
        place.SnapsWith(VikingSounds.ChainsRattle);

        var rope = new Node("Rope", place) { LocalPosition = Vec3.Forward * Depths.SceneryStep };
        var view = rope.Add<LineView>(line =>
            (line.Colour, line.StartWidth, line.EndWidth) = (Rgba.Hex("#c9a36b"), RopeWidth, RopeWidth)
        );
        rope.Add<LineOnTransforms>(line =>
            (line.m_LineRenderer, line.m_Transforms, line.m_HermitePointsCount, line.m_KeepZetZero) = (
                view,
                [top, top, end, end],
                2,
                true
            )
        );
        place.Answers(new MotionClip("Swing", 1.4f).Wobble("", 7), VikingSounds.ChainsRattle);
        return place["Spot"];
    }
}
