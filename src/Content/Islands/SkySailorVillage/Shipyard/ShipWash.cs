/*
 * Builds the mooring with a ship and its passenger, and the washing machine with its two guns.
 * AddGun builds a whole gun, hose, jets and moving eyes included, and returns its streams
 * component. AddTo hands both of these to one TubeMachine, which the two buttons step down or up.
 * A gun has one jet for each row of Levels, and its arrays of bodies, paces and radii keep the
 * order of the rows, so one index means the same level in all of them.
 */
using Marrowvale.Game.Islands.SkySailorVillage;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The mooring where a ship is parked to be washed, and the machine with a gun for soap and one for water.</summary>
internal static class ShipWash
{
    private const float HoseReach = 8;
    /// <summary>
    /// The time a drop needs to fly the length of its jet, from which AddJet gets the speed.
    /// </summary>
    private const float JetSeconds = 0.45f;

    /// <summary>For each level: how far the jet flies, how wide it washes, and the seconds between two patches.</summary>
    private static readonly (float Length, float Radius, float Pace)[] Levels =
    [
        (1.2f, 0.8f, 0.3f),
        (1.6f, 1, 0.22f),
        (2, 1.2f, 0.15f),
        (2.5f, 1.5f, 0.1f),
        (3, 1.9f, 0.05f),
    ];

    public static void AddTo(Floor wing)
    {
        var mooring = wing.Prop(ShipyardWing.Machines["ShipMooring"], at: "MooringSpot");
        mooring.AddHolder<ConstructableShipPassiveSnapperHolder>(data: ShipDock.ShipsOnly());
        mooring.Answers(new MotionClip("Shake", 0.7f).MoveX("Cradles", 0, 0.15, -0.12, 0.06, 0), PickSounds.Wood);
        // Real parts in the order that Launch expects: body, balloon, tail, wings. The whale is a
        // real hull and so has the Fore seat for the skipper.
        string[] parts = ["ShipWhale", "ShipStripedBalloon", "ShipScrew", "ShipFeatherWings"];
        ShipDock.Launch(wing, mooring["Spot"], parts, passenger: nameof(ShipyardToys.Skipper));

        var washer = wing.Prop(ShipyardWing.Machines["ShipWasher"], at: "WasherSpot");
        var soap = AddGun<VikingsWaterStreamsSoaping>(washer, "Soap", side: -1, Hues.Pink, Bits.Bubble, Bits.Puff);
        // The soap goes on the gun's own node, beside the streams that refer to it. The sponge
        // below is joined in the same way.
        soap.m_Soap = soap.Node.Add(() =>
            new TubeSoap { m_Sound = ForestSounds.Floor2.Sprayer, m_SoapingType = PutosSpriteType.Putos }
        );
        var rinse = AddGun<VikingsWaterStreamsSponging>(washer, "Rinse", side: 1, Hues.Blue, Bits.Drop);
        rinse.m_Sponge = rinse.Node.Add(() => new TubeSponge { m_Sound = CastleSounds.WaterLoop });
        washer.Part("SoapTank").Answers(Wobbling(), GardensSounds.Blob0);
        washer.Part("RinseTank").Answers(Wobbling(), GardensSounds.Blob1);
        washer["SoapTank/Vent"].Bubbles().Stream(1.5).Within(0.05);

        // Made after both guns, since it takes their finished streams.
        var machine = washer.Add(() =>
            new TubeMachine { m_LevelIndicators = washer.All("Level"), m_Streams = [soap, rinse] }
        );
        AddButton(washer.Part("WasherDown"), machine, direction: -1);
        AddButton(washer.Part("WasherUp"), machine, direction: 1);
        wing.Island.FirstState.Set(machine, new IntMicroSaveData { ValueI = 3 });
        washer.Jolts(GardensSounds.Blob0).Touchable("LeftHose").Touchable("RightHose");
    }

    private static MotionClip Wobbling() => new MotionClip("Wobble", 0.7f).Squash("", 1, 0.92, 1.06, 1);

    /// <summary>
    /// The direction is -1 for the lower button and 1 for the upper. The key's drawing needs one
    /// node for Idle and one for Pressed.
    /// </summary>
    private static void AddButton(Thing key, TubeMachine machine, int direction) =>
        key.SoundsOnTouch(PickSounds.Plastic)
            .Add(() =>
                new TubeMachineButton
                {
                    m_Machine = machine,
                    m_Direction = direction,
                    m_IdleTransform = key["Idle"],
                    m_PressedTransform = key["Pressed"],
                }
            );

    /// <summary>
    /// The name picks the nodes: "Soap" needs Soap, SoapGun, SoapPlunger and SoapTank. The side, -1
    /// or 1, only sets the sign of the plunger's factor, so the two plungers answer in opposite
    /// directions.
    /// </summary>
    private static T AddGun<T>(Prop washer, string name, int side, Rgba colour, params Sprite[] spray)
        where T : VikingsWaterStreamsWashing, new()
    {
        var line = washer.Part(name);
        var gun = line.Part($"{name}Gun").Touchable("Touch").SoundsWhileHeld(CastleSounds.Floor3.ShowerLoop);
        // The second colour is the first at 65%. Setting alpha to 1 keeps it opaque, whatever the
        // multiplication did to it.
        var (hose, end) = line.AddHose(colour, (colour * 0.65f).WithAlpha(1));
        // The hose's end becomes a child of the gun, so that it goes along when the gun is moved.
        // The default state is saved after this, and so has the end already on the gun.
        end.Node.SetParent(gun);
        end.TransformPositioning = true;
        hose.SaveDefaultState();

        var outlet = line["Atom0"];
        gun.Add(() => new TubeBehaviourModel { m_Origin = outlet, m_Distance = HoseReach });
        gun.Add(() =>
            new VikingsWaterGun
            {
                m_Gun = gun["Gun"],
                m_Center = washer["Middle"],
                m_System = hose,
                m_RotMul = 7,
                m_RopeCenter = line["Hook"],
                m_Rope = washer[$"{name}Plunger"],
                m_RopeMul = side * 0.04f,
                m_IdleFlipBack = true,
            }
        );
        // The tank's animator is fed by this component, which sits on the gun: AddGaze blends on
        // the same PosDiff.X and PosDiff.Y.
        gun.Add(() => new PosDiff { m_Animator = AddGaze(washer[$"{name}Tank"]), m_Range = new(3, 3) });

        var streams = gun.Add(() => new T { m_Level = 1 });
        // The jets must be made first, since the next line looks up the body that AddJet puts
        // below each. Index 0 is then the jet of 1.2 units, with a radius of 0.8 and a patch every
        // 0.3 seconds.
        streams.m_Streams = [.. Levels.Select(level => AddJet(gun, level.Length, colour, spray))];
        streams.m_DynamicBodies = Array.ConvertAll(streams.m_Streams, jet => jet.GetBelow<PhysicsBody>());
        streams.m_TimesSpeed = Array.ConvertAll(Levels, level => level.Pace);
        streams.m_Radius = Array.ConvertAll(Levels, level => level.Radius);
        gun["Gun"].LocalScale = new(-1, 1, 1);
        return streams;
    }

    private static Node AddJet(Thing gun, float length, Rgba colour, Sprite[] spray)
    {
        // Five jets share one nozzle, so each asks for a name that is still free.
        var jet = new Node(gun["Nozzle"].FreeName("Jet"), gun["Nozzle"]);
        // A longer jet is a faster one: 1.2 units give about 2.7 units a second, and 3 units about
        // 6.7. The rate grows too, from 36 to 90, so a long jet doesn't look thin.
        var speed = length / JetSeconds;
        jet.Emits(spray)
            .Stream(30 * length)
            .Within(0.12)
            .Towards(0, (0.8 * speed, 1.1 * speed), 18)
            .Falling(2)
            .Living(JetSeconds * 1.2)
            .Sized((0.2, 0.25 + 0.08 * length))
            .Coloured(colour, Hues.Ice)
            .Off();

        var reach = Vec2.Right * length;
        // The body is a thin line from the nozzle to the jet's full length. The width that gets
        // washed comes from the radius in Levels, not from this capsule.
        var body = Bodies.Capsule(jet, Vec2.Zero, reach, Bodies.SmallestRadius, PhysicsBodyType.BubblesSource, gun);
        // The centre lies at 60% of the length, so at 1.8 for a jet of 3.
        _ = new Node("Center", body.Node) { LocalPosition = reach * 0.6f };
        return jet;
    }

    /// <summary>A tank's eyes follow its gun.</summary>
    private static StateAnimator AddGaze(Node tank)
    {
        // How far the pupils move from the middle. Left, for example, puts them at -0.08. The look
        // at zero is there so that the blend has a pose for eyes at rest.
        const float Glance = 0.08f;
        Vec2[] ways = [Vec2.Zero, Vec2.Left, Vec2.Right, Vec2.Up, Vec2.Down];
        var looks = ways.Select(
            (way, i) =>
                (
                    way,
                    new MotionClip($"Look{i}", 1)
                        .Looping()
                        .MoveX("Pupils", way.X * Glance)
                        .MoveY("Pupils", way.Y * Glance)
                )
        );
        return tank.Follows(new StateGraph().Blend("Gaze", PosDiff.X, PosDiff.Y, [.. looks]));
    }
}
