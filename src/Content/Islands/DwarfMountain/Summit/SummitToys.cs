/*
 * Makes three toys that can be flown and three balls of yarn. Each ride starts from a looping clip
 * by InTheAir, to which its own tracks are added, and Ride then joins pose, sound and clip to the
 * toy. Holders and engines are fetched and adjusted after that, since Ride has to put the holder
 * there first. The balls differ only in name, dress and colour, and Ball does the rest.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The three things to fly with, and the yarn for the loom.</summary>
[ToyBox]
internal static class SummitToys
{
    /// <summary>A ride hovers where it is let go, so its picture rises to clear the ground.</summary>
    private const double Clearance = 0.5;

    private static ArtSheet Sheet => SummitWing.Sheet("Toys");

    public static Toy Skateboard()
    {
        // "Lift" has a single key, so the board stays 0.5 up for as long as it flies.
        var flying = InTheAir(0.4f).MoveY("Lift", Clearance).Flapping(22).Spin("Wheel1", -1).Spin("Wheel2", -1);
        var board = Toy.Of<ScateboardBehaviourModel>(Sheet["Skateboard"])
            .Ride(Poses.Surf, VikingSounds.FlyCar_Flapper, flying);
        board.Get<ScateboardSnapperHolder>().m_SnapTransformName = "";
        return board.Sounds(PickSounds.Car, DropSounds.Wood).FitsTray();
    }

    public static Toy RocketPack()
    {
        // Rises twice the clearance and trembles there: 1, then 1.015, then 1 again, every 0.3 s.
        var flying = InTheAir(0.3f).MoveY("Lift", Clearance * 2, Clearance * 2 + 0.015, Clearance * 2);
        var pack = Toy.Of<JetPackBehaviourModel>(Sheet["RocketPack"]).Touchable("Small/Grip").Touchable("Large/Grip");
        pack.Body(PhysicsBodyType.Mount, "Small").Body(PhysicsBodyType.Snapper, "Small");
        // This call brings the holder that the next lines look up, so it cannot move below them.
        pack.Ride<VikingsJetPackSnappperHolder, ScateboardMount>(Poses.Soar, VikingSounds.JetPack, flying);

        var harness = pack.Get<VikingsJetPackSnappperHolder>();
        var engine = pack.Get<JetPackBehaviourModel>();
        // The pack is drawn in two sizes. Holder and engine each get both, and the nodes must be
        // paired alike: "Small" with "Flames", "Large" with "GiantFlames".
        harness.m_STransform = pack["Small"];
        harness.m_XLTransform = pack["Large"];
        engine.m_STransformParticles = Exhaust(pack["Flames"], size: 1);
        engine.m_XLTransformParticles = Exhaust(pack["GiantFlames"], size: 1.6);
        return pack.Sounds(PickSounds.Metal, DropSounds.Metal).FitsTray();
    }

    public static Toy MotorHelmet()
    {
        var helmet = Toy.Of<MotorHelmetBehaviourModel>(Sheet["MotorHelmet"])
            .Ride<MotorHelmetSnapperHolder, MotorHelmetMount>(
                Poses.Soar,
                VikingSounds.FlyCar_Propeler,
                InTheAir(0.36f).ScaleX("Propeller", 1, -1, 1)
            );

        // The helmet has to be put on; nobody can be dropped into it.
        var harness = helmet.Get<MotorHelmetSnapperHolder>();
        harness.m_SnapTransformName = "";
        harness.Parameters!.m_SnapTags = [];
        return helmet.Sounds(PickSounds.Plastic, DropSounds.Plastic).FitsTray();
    }

    /// <summary>
    /// The method's name is also the name of the drawing in the sheet, so renaming the method calls
    /// for renaming the drawing too.
    /// </summary>
    public static Toy RedYarn() => Ball(nameof(RedYarn), Outfit.RedKnitDress, "#ea5a4f");

    public static Toy GoldYarn() => Ball(nameof(GoldYarn), Outfit.GoldKnitDress, "#ffd45e");

    public static Toy TealYarn() => Ball(nameof(TealYarn), Outfit.TealKnitDress, "#45b8b5");

    private static MotionClip InTheAir(float seconds) => new MotionClip(RideWords.Flying, seconds).Looping();

    /// <summary>
    /// Gives each child of the node an emitter and returns the node itself, ready to be assigned.
    /// Speed and puff size grow with the size but the lifetime does not, so at 1.6 the flames are
    /// also longer: the top speed goes from 3.2 to 5.12. They start switched off, so a resting pack
    /// does not burn.
    /// </summary>
    private static Node Exhaust(Node jets, double size)
    {
        foreach (var jet in jets.Children)
        {
            jet.Emits(Bits.Puff)
                .Stream(36)
                .Towards(-90, (2.4 * size, 3.2 * size), 14)
                .Living((0.25, 0.4))
                .Sized((0.35 * size, 0.5 * size))
                .Turning(Hues.Lemon, Hues.Orange, Hues.Red)
                .Off();
        }
        return jets;
    }

    private static Toy Ball(string name, Outfit dress, string colour)
    {
        var ball = new Toy(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes);
        // The dress's text form serves as the name of the template to create, so the two must stay
        // equal.
        ball.Add(() =>
            new Yarn
            {
                m_StickTransform = ball["Stick"],
                m_ColorTransform = ball["Wool"],
                m_DressToCreate = Toys.Template($"{dress}"),
                m_Color = Rgba.Hex(colour),
            }
        );
        // The hint points at the loom's housing, to show where the yarn goes.
        return ball.Snaps()
            .Recycles(TrashType.Material)
            .FitsTray()
            .Hints(DressMashine.YarnHint, SummitWing.Props["Loom/Housing"], low: true);
    }
}
