/*
 * Builds the dragon's breath effects and the gauge of its fuel, and registers them as templates in
 * the catalog. Install pairs each fuel with its builder, under a path that ends in the fuel's
 * name. Flames, frost and lightning are jets: a node with the fire component and its sound, above
 * emitters or bolts that start switched off. The fire balls differ: their node holds a ball
 * template, found by path, and the ball ends by its own life time.
 */
using Marrowvale.Content.Features;

namespace Marrowvale.Content.Dragons;

/// <summary>The fires of a colour dragon, in the order of the kinds in saves.</summary>
internal enum Fuel
{
    /// <summary>
    /// The others count up from this value, so a new fuel belongs at the end: one put between would
    /// shift the numbers after it.
    /// </summary>
    Own = ColorDragonFire.OwnFire,
    Frost,
    Lightning,
    Lava,
}

/// <summary>The effect of each <see cref="Fuel"/>, which leaves along its x axis, and the gauge that shows what is left.</summary>
internal static class DragonFires
{
    public const string Gauge = "DragonFuel";

    private const float ZigzagsPerSecond = 2.5f;
    private const string BallPath = DragonHouseManager.FiresFolder + "Ball";

    public static ArtSheet Sheet => Art.Sheet("Dragons/Breath");

    public static void Install()
    {
        Add(Fuel.Own, Flames);
        Add(Fuel.Frost, Frost);
        Add(Fuel.Lightning, Lightning);
        Add(Fuel.Lava, FireBalls);
        Catalog.AddTemplate(BallPath, FireBall);
        Catalog.AddTemplate(HintEntity.Folder + Gauge, BuildGauge);

        // The member's name becomes part of the path, so renaming a fuel renames its template, and
        // none may be called "Ball", which BallPath takes.
        static void Add(Fuel fuel, Func<Node> build) =>
            Catalog.AddTemplate(DragonHouseManager.FiresFolder + fuel, build);
    }

    /// <summary>A line whose picture is a length of lightning, repeated along it.</summary>
    public static LineView AddBolt(Node node, float width, float length) =>
        node.Add(() =>
            new LineView
            {
                Material = new() { Texture = Sheet["Zigzag"].Sprite.Texture },
                Width = width,
                TextureLength = length,
            }
        );

    private static Node Jet(SoundType loop) =>
        new Node().Add(() => new ColorDragonParticlesFire { m_Audio = loop }).Node;

    /// <summary>
    /// The settings that the emitters share. Callers chain their own after these, so "Sparks"
    /// replaces the direction and spread given here.
    /// </summary>
    private static ParticleEmitter Blows(this Node jet, string name, double perSecond, params Sprite[] bits) =>
        new Node(name, jet).Emits(bits).Stream(perSecond).Towards(0, (6, 8), 16).Slowing(1.2).Living((0.5, 0.7)).Off();

    private static Node Flames()
    {
        var jet = Jet(MountainSounds.Floor2.DragonFire);
        jet.Blows("Blaze", 60, Bits.Puff, Bits.Billow)
            .Sized((0.9, 1.4))
            .Swelling()
            .Spinning()
            .Falling(-1.5)
            .Turning(Hues.Gold, Hues.Orange, Hues.Red);
        jet.Blows("Tongues", 45, Bits.Flame)
            .Living((0.3, 0.5))
            .Sized((0.6, 1))
            .Streaking()
            .Turning(Hues.Cream, Hues.Lemon, Hues.Gold);
        jet.Blows("Sparks", 14, Bits.Sparkle).Towards(0, (4, 7), 44).Sized((0.14, 0.26)).Coloured(Hues.Lemon);
        return jet;
    }

    private static Node Frost()
    {
        var jet = Jet(RovidavSounds.Breathe_Ice);
        jet.Blows("Mist", 50, Bits.Puff, Bits.Billow)
            .Sized((0.9, 1.4))
            .Swelling()
            .Spinning()
            .Turning(Hues.Water, Hues.Blue, Hues.Ice);
        jet.Blows("Snow", 26, Bits.Snowflake)
            .Towards(0, (3.5, 6), 34)
            .Living((0.8, 1.2))
            .Falling(1.5)
            .Sized((0.25, 0.5))
            .Spinning();
        return jet;
    }

    private static Node Lightning()
    {
        var jet = Jet(RovidavSounds.Breathe_Lightning);
        // One bolt leans up, one goes straight and one leans down. The second number is the length
        // of one zigzag, so each bolt shows about two: 2.6 / 1.3 = 2.
        foreach (
            var (reach, length) in (ReadOnlySpan<(Vec2, float)>)
                [(new(2.6f, 0.7f), 1.3f), (new(3.4f, 0), 1.9f), (new(2.4f, -0.7f), 1.1f)]
        )
        {
            var bolt = AddBolt(new Node(jet.FreeName("Bolt"), jet), 0.6f, length);
            // The points lie at the stops of the width curve below, 0, 0.3, 0.8 and 1, so the line
            // has a corner wherever its width changes course.
            bolt.Points = [Vec3.Zero, reach * 0.3f, reach * 0.8f, reach];
            // The points count from the node, so the bolt follows the mouth as the head moves.
            bolt.UsesWorldSpace = false;
            bolt.Enabled = false;
            bolt.WidthCurve = Curve.Smooth((0, 0.4f), (0.3f, 1), (0.8f, 1.2f), (1, 0.1f));
            // The picture slides by one whole repeat in 0.4 seconds. Wrapping at 1 doesn't show,
            // as the picture repeats there: 0.5 seconds give 1.25, and so an offset of -0.25.
            bolt.Node.EachFrame(() =>
                bolt.OwnMaterial.TextureOffset = new(-Maths.Repeat(Clock.Time * ZigzagsPerSecond, 1), 0)
            );
        }

        jet.Blows("Sparks", 24, Bits.Star, Bits.Sparkle)
            .Towards(0, (4, 7), 40)
            .Sized((0.2, 0.36))
            .Spinning()
            .Coloured(Hues.Lemon, Hues.Violet);
        return jet;
    }

    private static Node FireBalls() =>
        new Node()
            .Add(() =>
                new ColorDragonBallFire { m_Audio = RovidavSounds.FireSpit, m_Ball = Catalog.Load<Template>(BallPath)! }
            )
            .Node;

    private static Node FireBall()
    {
        // The clip, the smoke and the life time all hang on this. Smoke streams for 1.6 - 0.5 =
        // 1.1 seconds and a puff lives 0.5, so the last is gone just as the ball is removed.
        const float Seconds = 1.6f;
        var ball = Sheet["FireBall"].Build();
        ball["Flight"]
            .Then("Smoke")
            .Emits(Bits.Puff, Bits.Sparkle)
            .Stream(26, Seconds - 0.5)
            .Within(0.2)
            .Living(0.5)
            .Sized((0.25, 0.5))
            .Turning(Hues.Gold, Hues.Orange, Hues.Red);
        ball.Plays(
            new MotionClip("Flight", Seconds)
                .MoveX("Flight", 0, 7)
                .Eased(Ease.OutQuad)
                .Scale("Ball", 1, (0.7, 1.25), (0.8, 1.5), (0.9, 0), 0)
        );
        ball.Add(() => new SceneObjectLifeTime { LifeTime = Seconds });
        return ball;
    }

    private static Node BuildGauge()
    {
        var gauge = Sheet["Gauge"].Build();
        Array.ForEach(gauge.GetAllBelow<Drawable>(), view => view.SortingOrder = HintWords.SortingOrder);
        // The fuel left picks the moment of this clip. Linear easing keeps the width in
        // proportion: half way, the level is half as wide and gold.
        var filling = new MotionClip("Fill", 1)
            .ScaleX("", 0, 1)
            .Eased(Ease.Linear)
            .Tint("", Hues.Red, Hues.Gold, Hues.Green);
        gauge["Level"].Add(() => new OptiMomentFactorAnimation { m_Animation = gauge["Level"].CanPlay(filling) });
        gauge["Blink"].Plays(new MotionClip("Blink", 0.9f).Looping().Show("Drop", from: 0, to: 0.65));
        return gauge;
    }
}
