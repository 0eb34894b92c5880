/*
 * Builds a flying car that a character can ride, and turns a prop into the place where it is
 * parked. AddParking gives the prop a holder, draws a rope between two of its nodes and returns
 * the node at which its caller puts the car. The holder picks what it takes by name, and that name
 * comes from the method FlyingCar, so renaming the method also changes the filter.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The flying car, and the rope that it is parked on.</summary>
[ToyBox]
internal static class Garage
{
    private const float RopeWidth = 0.09f;

    public static Toy FlyingCar()
    {
        // The screw's height runs from 1 through 0 to -1 and back twice in each 0.6 second loop,
        // which makes a flat drawing look as if it spins.
        var flying = new MotionClip(RideWords.Flying, 0.6f)
            .Looping()
            .Turn("Wing", -12, 30, -12)
            .ScaleY("Screw", 1, -1, 1, -1, 1)
            .Spin("FrontWheel", 0.5)
            .Spin("BackWheel", 0.5);
        var car = Toy.Of<VikingsCarBehaviourModel>(FarmToys.Sheet["FlyingCar"]).Body(PhysicsBodyType.Snapper);
        var hook = car.Add(() => new FlyCarSnapper { m_Hook = car["Hook"], m_HoleBlock = car["HoleBlock"] });
        car.Ride<VikingsCarSnapperHolder, ScateboardMount>(
            CharacterAnimations.SitGround,
            VikingSounds.FlyCar_Flapper,
            flying
        );
        // Ride is what adds the rider's holder, so this link can only be made after it, although
        // the hook itself was added before.
        hook.m_CharacterSnapper = car.Get<VikingsCarSnapperHolder>();
        car.Add(() =>
            new FlipObjectDragger { m_Model = car["Model"], m_CharacterSnapperHolderTransform = car["Spot"] }
        );
        return car.Touchable().Touchable("Cockpit").Sounds(PickSounds.Car, DropSounds.Wood);
    }

    /// <summary>Makes a prop the parking place, with a rope from its part "RopeTop" to its part "RopeEnd".</summary>
    /// <returns>Where the car hovers.</returns>
    public static Node AddParking(Prop place)
    {
        var top = place["RopeTop"];
        var end = place["RopeEnd"];
        place.AddHolder(
            () =>
                new CarPlaceSH
                {
                    m_RopeTransform = end,
                    m_InitialTransform = place["RopeRest"],
                    m_SnapTransformName = "Berth",
                },
            new() { m_SnapNames = [nameof(FlyingCar)] },
            [place["Spot"]]
        );
        place.SnapsWith(VikingSounds.ChainsRattle);

        // The rope is moved one scenery step in depth, so that it does not lie in the same plane
        // as the prop.
        var rope = new Node("Rope", place) { LocalPosition = Vec3.Forward * Depths.SceneryStep };
        var view = rope.Add(() =>
            new LineView
            {
                Colour = Rgba.Hex("#c9a36b"),
                StartWidth = RopeWidth,
                EndWidth = RopeWidth,
            }
        );
        // Each end is listed twice, so that the single stretch from top to end has a neighbour on
        // both sides for its curve. The holder has the same "RopeEnd" node as its rope transform,
        // so the line is drawn to wherever that node goes.
        rope.Add(() =>
            new LineOnTransforms
            {
                m_LineRenderer = view,
                m_Transforms = [top, top, end, end],
                m_HermitePointsCount = 2,
                m_KeepZetZero = true,
            }
        );
        place.Answers(new MotionClip("Swing", 1.4f).Wobble("", 7), VikingSounds.ChainsRattle);
        return place["Spot"];
    }
}
