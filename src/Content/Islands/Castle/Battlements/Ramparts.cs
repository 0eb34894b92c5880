/*
 * Places the wall's props on their marks and wires them to the toys they deal in. The siege
 * engines are built elsewhere from bare props, while the stocks beside them give out the shot they
 * accept. The flag sockets must have their holder before the first flags are recorded in them.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The open wall: its flags, its gull, and the siege engines with their stocks.</summary>
internal static class Ramparts
{
    private static ArtSheet Sheet => BattlementsWing.Sheet("Ramparts");

    public static void Furnish(Floor wing)
    {
        SiegeEngines.MakeCannon(wing.Prop(Sheet["Cannon"], at: "CannonSpot"));
        SiegeEngines.MakeCatapult(wing.Prop(Sheet["Catapult"], at: "CatapultSpot"));
        wing.Prop(Sheet["BallPile"], at: "BallsSpot").Gives(RampartToys.CannonBall).Settles();
        // The catapult's bucket accepts both of these; the cannon takes neither.
        wing.Prop(Sheet["BoulderBasket"], at: "BouldersSpot").Gives(RampartToys.Boulder, Food.Pumpkin).Settles();
        wing.Prop(Sheet["SpearBarrel"], at: "SpearsSpot").Gives(Handhelds.HuntersSpear).Settles();
        AddFlags(wing);
        AddGull(wing);
        // The with expression makes a copy without music, so the shared Harbour soundscape keeps
        // its own.
        wing.Sounds(Soundscape.Harbour with { Music = null }, at: "GullSpot", reach: 7);
    }

    private static void AddFlags(Floor wing)
    {
        var sockets = wing.Prop(Sheet["FlagSockets"], at: "FlagsSpot");
        // Flags are matched by tag, not by name, and the sockets take hold of them at the butt.
        sockets.AddHolder(
            () => new FlagSnapperHolder { m_SnapTransformName = "Butt" },
            new() { m_SnapTags = [RampartToys.FlagTag] }
        );
        sockets.Touchable("Reach1").Touchable("Reach2").Touchable("Reach3").Jolts(PickSounds.Metal);
        wing.Island.FirstState.Add(nameof(RampartToys.RedFlag), sockets["Spot1"], wing).Held();
        wing.Island.FirstState.Add(nameof(RampartToys.GreenFlag), sockets["Spot2"], wing).Held();
    }

    private static void AddGull(Floor wing)
    {
        var gull = wing.Prop(Sheet["Gull"], at: "GullSpot");
        // Seven wing keys give three beats to -80 and back, all within the 0.9 seconds of the hop.
        var flap = new MotionClip("Flap", 0.9f).MoveY("", 0, 0.6, 0.5, 0.65, 0).Turn("Wing", 0, -80, 0, -80, 0, -80, 0);
        gull.Answers(flap, CallOnTouch.Gull);
        gull["Body"].Loops(Liveliness.Every(4).Turn("", 0, 0, 0, -14, 0, -14, 0, 0));
    }
}
