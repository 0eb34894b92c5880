/*
 * Sets out the volcano that throws sweets and five craters, three of which spout particles while
 * two let runners out. Spout and Burrow both begin with Crater, which places the prop and wires
 * its button, and then add their own effect. Spout returns the node of the eruption so that the
 * caller can chain an emitter on it, and Burrow returns the part with the tracks, which the ghosts
 * need for an extra flyer. All drawings come from the Props sheet of ForestWing, and parts are
 * found by name.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The sweets volcano and the five little craters around it.</summary>
internal static class CraterField
{
    public static void AddCraters(this Floor wing)
    {
        AddVolcano(wing.Prop(Props["SweetsVolcano"], at: "VolcanoSpot"));

        wing.Spout("Smoke", ForestSounds.Floor1.RockFX_Smoke)
            .Emits(Bits.Puff)
            .Stream(9)
            .Upwards((1.6, 2.4), 24)
            .Living((1.3, 1.8))
            .Sized((0.7, 1.2))
            .Swelling()
            .Coloured(Hues.Pink, Hues.Violet, Hues.Cream);
        // The lights rise and come down again: a start of 4.5 against a pull of 6 reaches its top
        // after 0.75, well before the shortest life of 1.1 is over.
        wing.Spout("Lights", ForestSounds.Floor1.RockFX_Lights)
            .Emits(Bits.Star, Bits.Sparkle)
            .Stream(30)
            .Upwards((4.5, 7), 26)
            .Falling(6)
            .Living((1.1, 1.6))
            .Sized((0.22, 0.45))
            .Spinning()
            .Coloured(Hues.Party);
        wing.Spout("Flames", ForestSounds.Floor1.RockFX_Flames)
            .Flames()
            .Stream(30)
            .Upwards((2, 3.2), 8)
            .Sized((0.5, 0.8));

        wing.Burrow(
            "Beetle",
            new(Beetle),
            ForestSounds.BugsCrowd,
            ForestSounds.Bug1,
            ForestSounds.Bug2,
            ForestSounds.Bug3
        );
        // The ghosts' part is kept, unlike that of the beetles, because two more steps build on
        // it.
        var ghosts = wing.Burrow(
            "Ghost",
            new(Ghostling),
            ForestSounds.GhoustCrowd,
            GardensSounds.Blob0,
            GardensSounds.Blob1
        );
        // This has to follow Burrow, which adds the runners. It touches only the ghosts' tracks,
        // and the beetles keep the default.
        Array.ForEach(ghosts.Root.GetAll<TrackRunnersSource>(), track => track.m_Directing = false);
        // Granny has a track of her own, "Flight", beside the six runners, with her own delay and
        // speed.
        ghosts.Add(() =>
            new TrackCarierObjectRunnerSource
            {
                m_Track = ghosts["Flight"],
                m_CarierObjectTransform = ghosts["Granny"],
                m_Delay = 1.4f,
                m_Speed = 1.3f,
            }
        );
    }

    private static void AddVolcano(Prop volcano)
    {
        volcano["Wisp"].Steam().Stream(1.5);
        // The nine turn keys shake the body through the first half and bring it back to 0 at 0.5,
        // just when the event calls for a sweet. By then the squash is on its way from 0.84 at 0.4
        // up to 1.12 at 0.52, so the sweet leaves as the mountain springs up. The calm and the
        // straining drawings change places over the same span, 0.03 to 0.6.
        var eruption = new MotionClip("Erupt", 1.3f)
            .Squash("Body", 1, (0.4, 0.84), (0.52, 1.12), (0.7, 0.96), 1)
            .Turn("Body", 0, 1.5, -1.5, 1.5, 0, 0, 0, 0, 0)
            .Hide("Calm", 0.03, 0.6)
            .Show("Straining", 0.03, 0.6)
            .Event(0.5, nameof(Vulcano.AnimationKeyFrame), Vulcano.Create);
        Func<Toy>[] sweets = [GladeToys.Gumdrop, GladeToys.Peppermint, GladeToys.TwistSweet, GladeToys.HeartSweet];
        // The creator at the vent is the kind without a click, so sweets come through the volcano.
        // The sprinkles are set to wait until they are called for.
        volcano
            .SoundsOnTouch(DropSounds.Stone)
            .Add(() =>
                new Vulcano
                {
                    m_Creator = volcano["Vent"]
                        .Add(() =>
                            new ObjectInstanceCreatorNoClick
                            {
                                m_PossibleObjectsToCreate = [.. sweets.Select(Toys.Template)],
                            }
                        ),
                    m_FallPlace = volcano.AddBodies(PhysicsBodyType.Undefined, "Landing")[0],
                    m_Particles = [volcano["Sprinkles"].Confetti(30, Hues.Party).Living((0.8, 1.1)).Waiting()],
                    m_Animation = volcano.Root.CanPlay(eruption),
                }
            );
    }

    /// <returns>The node that is active during an eruption.</returns>
    private static Node Spout(this Floor wing, string kind, SoundType sound)
    {
        var crater = wing.Crater<CraterEffects>(kind, out var prop);
        crater.m_Effect = prop["Eruption"];
        crater.m_SoundFX = sound;
        prop.SoundsOnTouch(DropSounds.Stone);
        return crater.m_Effect;
    }

    /// <returns>The part that the runners' tracks belong to.</returns>
    private static Thing Burrow(
        this Floor wing,
        string kind,
        Template runner,
        SoundType crowd,
        params SoundType[] calls
    )
    {
        var crater = wing.Crater<CraterRunnerEffect>(kind, out var prop);
        prop.SoundsOnTouch(ForestSounds.Floor1.SkullDown);
        // The runners go on "Troop" rather than on the whole prop, and this part is returned so
        // that more can be added to the same tracks.
        var troop = prop.Part("Troop");
        crater.m_Runners = [troop.AddRunners(runner, count: 6, crowd, calls)];
        return troop;
    }

    /// <summary>
    /// The kind names both the drawing and the place: "Smoke" takes the drawing "SmokeCrater" and
    /// puts it at "SmokeSpot". The prop goes back through the out parameter, as the callers still
    /// need its other parts.
    /// </summary>
    private static T Crater<T>(this Floor wing, string kind, out Prop prop)
        where T : CraterBase, new()
    {
        prop = wing.Prop(Props[$"{kind}Crater"], at: $"{kind}Spot").Touchable();
        var crater = prop.Add<T>();
        crater.m_IdleButton = prop["IdleButton"];
        crater.m_PressedButton = prop["PressedButton"];
        return crater;
    }

    private static Node Beetle() => Runner("Beetle", new MotionClip("Scuttle", 1).Looping().Sway("Legs", 16));

    private static Node Ghostling() => Runner("Ghostling", new MotionClip("Waft", 1.2f).Looping().Sway("", 14));

    /// <summary>
    /// TrackRunner sits on the outer node and the drawing is built into that node, so the gait
    /// plays on the drawing while the runner is carried along its track. The drawing's name must be
    /// a key in Props.
    /// </summary>
    private static Node Runner(string drawing, MotionClip gait)
    {
        var runner = new Node(drawing).Add<TrackRunner>().Node;
        Props[drawing].Build(runner).Plays(gait);
        return runner;
    }
}
