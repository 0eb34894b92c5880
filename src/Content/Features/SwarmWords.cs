namespace Marrowvale.Content.Features;

/// <summary>The words for small life: flies round a lamp, bees on a hive, and troops that run along tracks.</summary>
internal static class SwarmWords
{
    private const float InFront = -0.06f;

    /// <summary>A swarm that flits round a point of the thing, for a component that switches it.</summary>
    public static RandomZigZagFlyHub AddFlies(
        this Thing thing,
        Vec2 around,
        float radius = 1,
        int count = 4,
        string flier = "Moth"
    )
    {
        var hub = new Node("Flies", thing) { LocalPosition = around.WithZ(InFront) }.Add<RandomZigZagFlyHub>();
        hub.m_PhysicsBody = Area(hub.Node, Vec2.Zero, radius);
        hub.m_InitialyAlpha1 = true;
        for (var i = 0; i < count; i++)
        {
            AddFlier<RandomZigZagEntity>(hub.Node, Wonders.Sheet[flier], Vec2.FromAngle(360f * i / count) * radius / 2);
        }

        return hub;
    }

    /// <summary>Fliers with a part "Wings" that sit at the given points, for a component that sends them up.</summary>
    public static RandomZigZagReturnHub AddSwarm(this Thing thing, ArtPart flier, SoundType buzz, Vec2[] perches)
    {
        var middle = Rect.Around(perches).Center;
        var hub = new Node("Swarm", thing) { LocalPosition = new(0, 0, InFront) }.Add<RandomZigZagReturnHub>();
        hub.m_PhysicsBody = Area(hub.Node, middle + Vec2.Up * 1.4f, 1.1f);
        hub.m_PhysicsBodyLand = Area(hub.Node, middle, 0.7f);
        hub.m_FliesSound = buzz;
        foreach (var perch in perches)
        {
            var sitter = AddFlier<RandomZigZagEntityWithAnimation>(hub.Node, flier, perch);
            sitter.m_AnimationTransform = sitter.Node["Wings"];
        }

        return hub;
    }

    extension<T>(T thing)
        where T : Thing
    {
        /// <summary>Moths come while the lamp is on. Call <c>Toggles</c> first.</summary>
        public T DrawsMoths(Vec2 around) =>
            thing.With(it =>
                it.Add(() => new LampSwarm { Lamp = it.Get<Simple2StatesObject>(), Hub = it.AddFlies(around) })
            );

        /// <summary>Fliers sit on the thing at the given points, and rise while a finger is down.</summary>
        public T Swarms(string flier, SoundType buzz, params Vec2[] perches) =>
            thing
                .Touchable()
                .With(it =>
                {
                    var hub = it.AddSwarm(Wonders.Sheet[flier], buzz, perches);
                    it.Add(() => new ZigZagOnActionDown { m_Hub = hub });
                });

        /// <summary>A touch sends runners along each group named "Track...", through its markers.</summary>
        public T SendsRunners(Template runner, int count, SoundType loop, params SoundType[] pops) =>
            thing.Touchable().With(it => it.AddRunners(runner, count, loop, pops));
    }

    /// <summary>Runners for each group named "Track...", for a component that starts them.</summary>
    public static TrackRunners AddRunners(
        this Thing thing,
        Template runner,
        int count,
        SoundType loop,
        SoundType[] pops
    )
    {
        var troop = thing.Add(() =>
            new TrackRunners
            {
                m_Templates = [runner],
                m_Count = count - 1,
                m_Intervals = 1.1f,
                m_AudioType = loop,
                m_AudioApearance = pops,
            }
        );
        foreach (var (index, track) in thing.All("Track").Index())
        {
            thing.Add(() =>
                new TrackRunnersSource
                {
                    m_Track = track,
                    m_Directing = true,
                    m_Delay = 0.1f + 0.55f * index,
                }
            );
        }
        return troop;
    }

    private static PhysicsCapsule Area(Node hub, Vec2 middle, float radius) =>
        Bodies.Capsule(
            hub,
            middle + Vec2.Left * radius / 3,
            middle + Vec2.Right * radius / 3,
            radius,
            PhysicsBodyType.Undefined,
            hub
        );

    private static TFlier AddFlier<TFlier>(Node hub, ArtPart drawing, Vec2 at)
        where TFlier : RandomZigZagEntity, new()
    {
        var node = drawing.Build(hub, hub.FreeName(drawing.Name));
        node.LocalPosition = at;
        node["Wings"].Plays(new MotionClip("Flap", 0.34f).Looping().ScaleX("", 1, 0.55, 1));
        return node.Add(() =>
            new TFlier
            {
                m_Speed = 0.016f,
                m_InertionV = 0.12f,
                m_InertionNormalization = 0.1f,
                m_IterationsChangeTime = 70,
                m_SpeedDistanceLimitation = 0.25f,
            }
        );
    }
}
