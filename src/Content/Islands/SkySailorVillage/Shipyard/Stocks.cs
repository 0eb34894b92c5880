/*
 * Builds the half-finished hull and the welder that works on it. AddTo places the hull, puts a
 * BoilPistolMarker on its bodies through Mark and then calls AddWelder, which assembles the
 * pistol, its hose and the PistolController that ties the two together. The order matters there:
 * the controller takes the hose's end and the behaviour model's m_Origin, so both must exist
 * before it, and the hose saves its default state last.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The half-planked hull that the hand tools work on, and the welder beside it.</summary>
internal static class Stocks
{
    /// <summary>
    /// Sets three limits at once: 7 for the behaviour model's m_Distance and the controller's
    /// m_LeftLimit, and 2 * 7 = 14 for m_LimitDistance. LeftReach feeds the behaviour model alone.
    /// </summary>
    private const float HoseReach = 7;
    private const float LeftReach = 5;

    /// <summary>Fast enough for the hose's end to keep up with the pistol within a frame.</summary>
    private const float HoseSpeed = 120;

    public static void AddTo(Floor wing)
    {
        var hull = wing.Prop(nameof(Stocks));
        // The planks get two sets of bodies, one for each physics type, and a set that isn't
        // marked lacks the BoilPistolMarker.
        Mark(hull.AddBodies(PhysicsBodyType.DynamicInteraction, "Planks"));
        Mark(hull.AddBodies(PhysicsBodyType.BubblesTarget, "Planks"));
        hull.Answers(EverydayWords.Bulge(), PickSounds.Wood).LetsScroll();
        hull.SeatsAbreast("Midships", "Stern");
        AddWelder(wing);
    }

    /// <summary>Lets the shipyard's tools work on some bodies.</summary>
    public static void Mark(PhysicsBody[] bodies) => Array.ForEach(bodies, body => body.Node.Add<BoilPistolMarker>());

    private static void AddWelder(Floor wing)
    {
        var welder = wing.Prop(ShipyardWing.Machines["ShipWelder"], at: "WelderSpot");
        Liveliness.SetMoving(welder["Needle"], welder.Art["Needle"]);

        welder.Shakes(PickSounds.Metal, part: "Tank", by: 11);
        var pistol = welder
            .Part("WeldingPistol")
            .SoundsOnTouch(PickSounds.Tool)
            .Body(PhysicsBodyType.BubblesSource, "Tip");
        // Only the depth changes. It is looked up from the pistol's own Y, so moving the pistol up
        // or down in the drawing also changes its depth.
        pistol.Root.Position = pistol.Root.Position.WithZ(wing.DepthAt(pistol.Root.Position.Y));
        pistol["Tip"].Sparks().Stream(60).Off();
        pistol["Tip"].Then("Arc").Emits(Bits.Glow).Stream(8).Living(0.3).Sized((0.7, 1)).Coloured(Hues.Ice).Off();
        pistol.Add(() => new BoilPistol { m_ParticlesTransform = pistol["Tip"] });
        pistol.Add<DynamicPosition>();
        pistol.Add<StaticPosition>();
        var states = pistol.Add(() =>
            new GroundPistolBehaviourModel
            {
                m_Origin = welder["Anchor"],
                m_Distance = HoseReach,
                m_LeftDistance = LeftReach,
                m_PickOffset = new(0.2f, 0.1f),
            }
        );

        // The pistol falls by itself, so its hose never sleeps.
        var (hose, end) = welder.AddHose(Rgba.Hex("#6cbf59"), Rgba.Hex("#3f8a42"));
        hose.m_UseStandBy = false;
        pistol.Add(() =>
            new PistolController
            {
                m_A = end,
                m_System = hose,
                m_Speed = HoseSpeed,
                m_Position = true,
                m_LimitTransform = states.m_Origin,
                m_LimitDistance = 2 * HoseReach,
                m_LeftLimit = HoseReach,
            }
        );
        hose.SaveDefaultState();
    }
}
