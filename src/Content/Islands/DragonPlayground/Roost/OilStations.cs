/*
 * Builds the three fuel pumps, each with a dragon holder, a stream of drops and a hint. AddTo
 * chooses the fuel, the drops and the gap between them, and AddStation wires these to the nodes of
 * the prop. Drop and Bolt supply what flies: tumbling pictures with a trail for lava and frost, a
 * jagged line of points for lightning. The holder is made before the stream and the pump's click,
 * as both point back to it.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A pump for each fuel, with a pad on which a dragon is filled.</summary>
internal static class OilStations
{
    private const int BoltPoints = 10;

    public static void AddTo(Floor wing)
    {
        // Two templates are given, so the lava stream has both drops and embers to draw from; the
        // frost pump does likewise with cubes and flakes.
        AddStation(wing.Prop("LavaPump"), Fuel.Lava, (10, 20), Drop("LavaDrop", Hues.Orange), Drop("Ember", Hues.Gold));
        AddStation(wing.Prop("FrostPump"), Fuel.Frost, (10, 20), Drop("IceCube", Hues.Water), Drop("Flake", Hues.Ice));

        // One bolt stands until the dragon is full.
        AddStation(wing.Prop("LightningPump"), Fuel.Lightning, (500, 501), new Template("Bolt", Bolt));
    }

    /// <summary>
    /// The two numbers of gap become the stream's least and most fixed frames, so the first must
    /// not exceed the second.
    /// </summary>
    private static void AddStation(Prop prop, Fuel fuel, (int Least, int Most) gap, params Template[] drops)
    {
        var station = prop.AddDragonHolder<OilStationSnapperHolder>(DragonClips.Sit, HorseSnapDirection.Left);
        station.m_StreamTransforms = [prop["Tangent"], prop["Nozzle"]];
        station.m_OutStreamTransform = prop["Nozzle"];
        station.m_TestTransforms = [prop["Splash"], prop["Beyond"]];
        station.m_Streams =
        [
            new Node("Stream", prop).Add<HermiteSpriteStream>(stream =>
            {
                stream.m_Holder = station;
                // The fuel's number in the enum serves as the fire index, so reordering Fuel would
                // change which fire a pump stands for.
                stream.m_FireIndex = (int)fuel;
                stream.m_ObjectsSources = drops;
                (stream.m_MinFixedFrames, stream.m_MaxFixedFrames) = gap;
            }),
        ];

        prop.Part("Pad")
            .Answers(new MotionClip("Sink", 1).MoveY("", 0, -0.2, 0.1, -0.05, 0).Wobble("", 7), PickSounds.Stone);
        var pump = prop.Part("Pump").HintsOnTouch("OilStation", HandGesture.Tap, at: "Tank");
        // HintsOnTouch has just put this hint on the pump. The station shares that same object,
        // and the next line moves both its destination and its centre to "Lesson".
        station.m_Hint = pump.Get<StaticHint>();
        station.m_Hint.m_Destination = station.m_Hint.m_Center = prop["Lesson"];
        pump.Add(() => new OilMountainClick { m_Holder = station });
        pump.Add(() =>
            new PlayAnimationOnceOnDown
            {
                m_AnimationToPlay = pump.Root.CanPlay(
                    new MotionClip("Pump", 0.7f).Squash("Tank", 1, 0.86, 1.09, 0.96, 1)
                ),
            }
        );
        pump.SoundsOnTouch(PickSounds.Gel);
    }

    /// <summary>
    /// One name serves three times, as the template's name, the node's name and the key in the
    /// sheet of DragonFires, so it must be a picture there.
    /// </summary>
    private static Template Drop(string picture, Rgba colour) =>
        new(
            picture,
            () =>
            {
                var drop = new Node(picture);
                drop.Add(() =>
                    new TrailView
                    {
                        Width = 0.2f,
                        Lifetime = 0.3f,
                        StartColour = colour,
                        EndColour = colour.WithAlpha(0),
                    }
                );
                // The picture gets a child node of its own, which keeps its tumbling apart from
                // the node that carries the trail and the stream entity.
                DragonFires
                    .Sheet[picture]
                    .Show(drop.Then("Picture"))
                    .Plays(new MotionClip("Tumble", 1.5f).Looping().Spin("", -1));
                return drop.Add<HermiteSpriteStreamEntity>(entity =>
                {
                    // The puff and the stars are made on two further children, so that the entity
                    // can handle the start and the end of a flight separately.
                    entity.m_OutObject = drop.Then("Puff");
                    entity.m_InObject = drop.Then("Gulp");
                    entity.m_OutObject.Poof(colour, size: 0.25).Once(4);
                    entity.m_InObject.Stars(4, reach: 0.3, colour, Hues.Cream);
                    entity.m_DestroyTime = 0.3f;
                }).Node;
            }
        );

    private static Node Bolt()
    {
        var bolt = new Node("Bolt");
        // The points are named "Point1" to "Point10" and belong to the bolt.
        Node[] points = [.. Enumerable.Range(1, BoltPoints).Select(i => new Node($"Point{i}", bolt))];
        // Both strands run through the same points array that the entity holds, so moving a point
        // bends the thick and the thin line together. The array must therefore exist before Strand
        // is called.
        LineView[] lines = [Strand("Thick", 0.6f, 1.3f), Strand("Thin", 0.35f, 0.8f)];
        return bolt.Add(() =>
            new LightningStreamEntity
            {
                m_Transforms = points,
                m_Renderer = lines,
                m_OutObject = Sparking("Out"),
                m_InObject = Sparking("In"),
            }
        ).Node;

        LineView Strand(string name, float width, float length)
        {
            var line = DragonFires.AddBolt(bolt.Then(name), width, length);
            line.Node.Add(() => new LineRendererOfTransforms { m_Points = points, m_LineRenderer = line });
            return line;
        }

        Node Sparking(string name) => bolt.Then(name).Sparkles().Within(0.25).Stream(20).Living(0.4).Node;
    }
}
