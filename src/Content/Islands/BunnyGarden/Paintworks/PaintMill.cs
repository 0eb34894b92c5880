/*
 * Furnishes six crates of food and the mill whose holder is given the paint pot as its template.
 * AddTo fills the crates, dresses the mill and leaves the machinery to AddWorks. There the holder
 * has to be added first, because the sinking animation is then attached to each of its snap spots.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The water mill that grinds paint, and the stall of coloured food beside it.</summary>
internal static class PaintMill
{
    private const float CycleSeconds = 3.5f;

    /// <summary>
    /// Each colour must have a prop named after it, such as "RedCrate", and each list needs at
    /// least one food, since AddTo reads both its first and its last entry.
    /// </summary>
    private static (string Colour, Func<Toy>[] Foods)[] Crates =>
        [
            ("Red", [Food.Strawberry, Food.Tomato]),
            ("Orange", [Food.Orange, Food.Peach]),
            ("Yellow", [Food.Lemon]),
            ("Green", [Food.Pear, Food.Broccoli]),
            ("Blue", [Food.Blueberries]),
            ("Violet", [Food.Plum, Food.Grapes]),
        ];

    public static void AddTo(Floor wing)
    {
        foreach (var (colour, foods) in Crates)
        {
            var heap = wing.Prop($"{colour}Crate").Gives(foods)["Heap"];
            // The last food lies left and the first right: tomato and strawberry for red, two
            // lemons for yellow. The small, unequal z shifts keep the two pictures off each
            // other's plane and off the heap's.
            heap.MarkAt("Left", heap.Position + new Vec3(-0.2f, 0.2f, -0.01f)).Shows(foods[^1]);
            heap.MarkAt("Right", heap.Position + new Vec3(0.2f, 0.15f, -0.02f)).Shows(foods[0]);
        }

        var mill = wing.Prop("PaintMill").SoundsOnTouch(PickSounds.Wood).LetsScroll();
        mill["Wheel"].Spins(-50);
        mill["Chimney"].Steam().Stream(1.5);
        mill["Foam"].Loops(Liveliness.Every(0.8f).Squash("", 1, 1.15, 1));
        AddWorks(mill);

        var hint = mill.AddHint<StaticHint>(ChopMachineSH.HintKey, HandGesture.Tap, at: "HintSpot");
        hint.m_HintTemplate = HintWords.AddBubble(Art.Sheet("Playthings/Food")["Strawberry"], mill.Art["Hopper"]);
        hint.m_ActionDownCatch = true;
        mill.Stirs(new MotionClip("Jolt", 0.6f).Squash("", 1, 0.93, 1.03, 0.99, 1));
    }

    private static void AddWorks(Prop mill)
    {
        // The vat turns by -1080 degrees, three whole turns, so it ends facing as it began and the
        // next cycle starts without a jump.
        var cycle = new MotionClip("Grind", CycleSeconds).Turn("Vat", 0, -1080).Show("Running", from: 0.02);
        // The food first bobs up by 0.1 at full size, until 0.35, and only then drops to -0.75
        // while shrinking to a quarter.
        var sink = new MotionClip("Sink", 1).MoveY("", 0, (0.35, 0.1), -0.75).Scale("", 1, (0.35, 1), 0.25);
        // The first body of this part must be a capsule, or the cast in the holder's initialiser
        // throws.
        var pond = mill.Part("Pond");
        var holder = mill.AddHolder(() =>
            new ChopMachineSH
            {
                m_SnapTransformName = BottomSnapperHolder.BottomMark,
                m_Animation = mill.Part("Works").TwoWay(cycle),
                m_Track = mill.All("Bend"),
                m_Template = Toys.Template(PaintToys.PaintPot),
                m_FinalPlaceBody = (PhysicsCapsule)pond.AddBodies(PhysicsBodyType.Others)[0],
                m_Particle1 = Drops(mill["Spatter"]).Stream(16).Upwards((2.5, 4), 50).Within(0.3, 0.1),
                m_Particle2 = Drops(mill["Drips"]).Stream(10).Upwards((0.5, 1.5), 120),
                m_MillSound = CastleSounds.Trash,
            }
        );
        // The spots are read from the holder after it has been added. Each gets its own player for
        // the shared clip, so one can sink without the others.
        foreach (var spot in holder.m_SnapTransforms)
        {
            spot.Add(() => new OptiTwoStateAnimation { m_Animation = spot.CanPlay(sink) });
        }
    }

    /// <summary>
    /// Gives the look and life of a drop only; the callers set rate, direction and spread.
    /// </summary>
    private static ParticleEmitter Drops(Node node) =>
        node.Emits(Bits.Drop).Falling().Living((0.4, 0.7)).Sized((0.14, 0.26));
}
