using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Game.Objects.LiquidContainerType;

namespace Marrowvale.Content.Building;

/// <summary>The words for cups, jugs, taps and barrels.</summary>
internal static class LiquidWords
{
    private const PhysicsBodyType Contact = PhysicsBodyType.DynamicInteraction;

    /// <summary>A vessel rides so far above the finger, and children aim with either, so it pours from both.</summary>
    private const float AboveFinger = 0.6f;

    /// <summary>The containers that a vessel can pour into.</summary>
    public static List<LiquidContainerType> Receivers =>
        [Mouth, AnimalMouth, FoodSmallContainer, FoodBigContainer, MagicalWaterCan];

    /// <summary>A vessel that shows its level and pours. See <see cref="AddVessel"/> for its drawing.</summary>
    public static T Pours<T>(this T toy, float capacity)
        where T : Toy => toy.With(it => it.AddVessel<LiquidContainerVisual>(capacity));

    /// <summary>The vessel starts full.</summary>
    public static T FullOf<T>(this T toy, Rgba colour, LiquidParameters? contents = null)
        where T : Toy
    {
        var vessel = toy.Get<LiquidContainer>();
        vessel.m_LiquidValue = Maths.RoundToInt(vessel.Parameters.m_MaxValue * LiquidContainer.PerUnit);
        vessel.m_LiquidColor = colour;
        vessel.m_LiquidParameters = contents;
        return toy;
    }

    /// <summary>
    /// Adds a container of any class. The group "Tilt" turns while it pours; in it, the shape "Liquid" is filled from
    /// below and the marker "Spout", on the left, lets the stream out. A shape "Near" finds what to pour into, in place of
    /// the whole picture.
    /// </summary>
    /// <param name="toy">The vessel.</param>
    /// <param name="capacity">In units; a cup holds 1, and pours it in a second.</param>
    public static T AddVessel<T>(this Toy toy, float capacity)
        where T : LiquidContainerVisual, new()
    {
        var box = toy.Art.Bounds;
        var liquid = toy["Liquid"];
        var level = toy.Scrubbed(LiquidLevels.Filling(liquid, toy.Art["Liquid"].Outline));
        var body = toy.Art.Find("Near") is { } near
            ? Bodies.Shaped(toy, near, Contact, toy)
            : Bodies.Capsule(toy, box.Center, box.Center + Vec2.Down * AboveFinger, box.Width / 2, Contact, toy);
        var shape = toy.Art["Liquid"].Bounds;
        var opening = toy.Root.MarkAt("Opening", liquid.Position.XY + new Vec2(shape.Center.X, shape.Top - 0.08f));
        var vessel = toy.Add(() =>
            new T
            {
                m_ParameterObject = new DataLiquidContainerVisual
                {
                    m_MaxValue = capacity,
                    m_ContainerType = capacity > 1 ? FoodBigContainer : FoodSmallContainer,
                    m_CanGiveTo = Receivers,
                    m_CanTakeFrom = [FoodSmallContainer, FoodBigContainer, FoodSourceContainer, MagicalWaterCan],
                    m_RotateToTarget = true,
                    m_FlipToTarget = true,
                },
                m_PhysicsBody = body,
                m_CenterTransform = opening,
                m_RotatorTransform = toy["Tilt"],
                m_Animation = level,
                m_MaterialsTransforms = [liquid],
            }
        );
        PourStream.AddTo(toy["Spout"], vessel);
        toy["Tilt"].MarkAt(MagicLiquidParameterHandler.Mark, opening.Position.WithZ(-toy.Thickness));
        toy.Add<MagicLiquidParameterHandler>();
        return vessel;
    }

    extension<T>(T prop)
        where T : Thing
    {
        /// <summary>A barrel: fills, from the marker "Spout", whatever is held in the shape "Under".</summary>
        public T NeverRunsDry(Rgba colour) =>
            prop.With(it =>
            {
                var body = it.AddBodies(Contact, "Under")[0];
                var source = it.Add(() =>
                    new LiquidUnlimitedGiveContainer
                    {
                        m_ParameterObject = new() { m_ContainerType = FoodSourceContainer, m_CanGiveTo = Receivers },
                        m_PhysicsBody = body,
                        m_CenterTransform = it.Root,
                        m_LiquidColor = colour,
                        m_RotatorTransform = it["Spout"],
                    }
                );
                PourStream.AddTo(it["Spout"], source);
            });

        /// <summary>
        /// A tap: a touch shows the hidden group "Stream", whose marker "Flow" lets out drops, and fills whatever is
        /// held or stands in the shape "Under".
        /// </summary>
        public T Runs(Rgba colour) => prop.With(it => it.AddTap(colour, () => new OpenTap()));
    }

    /// <summary>A tap of any class, drawn as for <c>Runs</c>.</summary>
    public static T AddTap<T>(this Thing prop, Rgba colour, Func<T> make)
        where T : WaterStream =>
        prop.Touchable()
            .Body(Contact, "Under")
            .Add(() =>
            {
                var tap = make();
                tap.m_LiquidStream = prop["Stream"];
                tap.m_LoopSoundType = CastleSounds.WaterLoop;
                tap.m_Flow = prop["Flow"].Drops().Stream(14).Within(0.08, 0).Sized((0.12, 0.18)).Coloured(colour);
                return tap;
            });

    /// <summary>Draws a tap's stream behind what stands there, so that it runs into a can and not down its front.</summary>
    public static void RunsInto(this Thing tap, Node place)
    {
        var stream = tap["Stream"];
        stream.Position = stream.Position.WithZ(place.Position.Z + ArtPart.DefaultZStep / 2);
    }

    /// <summary>Small drops that jump up where a stream lands.</summary>
    public static ParticleEmitter Spatter(this Node node) =>
        node.Emits(Bits.Dot).Stream(26).Upwards((1.2, 2.1), 110).Falling().Living(0.32).Sized((0.06, 0.12)).Solid();
}
