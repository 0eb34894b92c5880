/*
 * Furnishes the beach and returns its floor, to which the caller joins the farm as a wing. AddTo
 * makes the shore first, since the props, toys and people are placed on it by name, and fills the
 * island's tray at the end.
 */
using Marrowvale.Content.Features;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The beach below the sky sailors' floating village, with their nets, bell and boat house.</summary>
internal static class VillageShore
{
    public static Floor AddTo(Island island)
    {
        var shore = island.AddShore(nameof(SkySailorVillage), Soundscape.SkyVillage, life => life.Bob("Balloon", 0.35));
        shore["Vanes"].Spins(-90);
        shore["Ribbon"].Flutters();
        // The swing starts and ends at 0, so the bell hangs straight after either toggle, and both
        // toggles ring alike.
        shore
            .Prop("ShipsBell")
            .Toggles(
                new MotionClip("Ring", 1.1f).Turn("Bell", 0, 26, -22, 22, -26, 0),
                RovidavSounds.BellRing,
                RovidavSounds.BellRing
            );
        // The clip's event at 0.4, which is 0.2 seconds in, names PlayAction.PlayEvent. The
        // PlayAction added below binds its event to the pearl's stars, so without that component
        // the event has nothing to call.
        shore
            .Prop("GiantClam")
            .Toggles(
                new MotionClip("Open", 0.5f)
                    .Turn("Lid", 0, -55)
                    .Eased(Ease.OutBack)
                    .Event(0.4, nameof(PlayAction.PlayEvent)),
                GardensSounds.Blob0,
                GardensSounds.Blob1
            )
            .With(clam =>
                Bodies.Capsule(clam["Lid"], new(-0.9f, 0.25f), new(-0.35f, 0.25f), 0.35f, PhysicsBodyType.Click, clam)
            )
            .With(clam =>
                clam.Add<PlayAction>().m_Event.Bind(clam["Pearl"].Stars(8, 0.8, Hues.Cream, Hues.Pink).Waiting().Play)
            );
        var buoy = shore.Prop("Buoy").Dangles(Rgba.Hex("#b98052"), PickSounds.Wood);
        // The squash belongs to the weight, but the touch is taken by the grip, so the clip's
        // player is handed over to ShiverOnTouch there.
        var bounce = buoy["Weight"]
            .CanPlay(new MotionClip("Bounce", 1.3f).Squash("", 1, (0.12, 1.3), 0.82, 1.12, 0.95, 1));
        buoy["Grip"].Add(() => new ShiverOnTouch { Shiver = bounce });
        shore.Put(VillageToys.LittleCloud, at: "CloudSpot").Hovering().InState(PlacementStates.PostDrag);
        shore.Put(People.Sailor, at: "SailorSpot").WithHat(Hats.VikingsHelmet);
        shore.TurtleNest(at: shore.Mark(13f, -4.7f));
        island.InTray(People.Prince, People.Cook, People.Grandpa, People.Toddler);
        return shore;
    }
}
