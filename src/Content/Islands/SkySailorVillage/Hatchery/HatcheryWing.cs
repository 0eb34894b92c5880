/*
 * Fills the hatchery deck from its drawing. Furnish sets the drawing moving and adds the dragon
 * kit and the gong. It then gives four hatchlings a peep for a touch and a round zone of sight
 * above them, and readies a bed that takes a dragon in the middle and a person on its edge. The
 * hatchlings share their clip through Peep.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The deck where colour dragons are made, with a nursery for those still in their eggs.</summary>
internal static class HatcheryWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Hatchery/Hatchery");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Children);
        DragonKit.AddTo(wing);
        DragonGong.AddTo(wing, at: "GongSpot", over: "SkyOverNest");
        foreach (var egg in (string[])["TealHatchling", "PinkHatchling", "GoldHatchling", "BlueHatchling"])
        {
            var hatchling = wing.Prop(egg).Answers(Peep(), PickSounds.Toy);
            var sight = new Node("Sight", hatchling);
            Bodies.Circle(sight, Vec2.Up * 0.7f, 0.6f, PhysicsBodyType.DynamicInteraction, sight);
            // Plays the peep through the ShiverOnTouch on the hatchling's root, so Answers has to
            // come first; if the component were absent, reading Shiver would throw.
            sight.Add(() => new CuriousHatchling { Peep = hatchling.Root.Get<ShiverOnTouch>()!.Shiver });
        }
        wing.Prop("BroodLamp").LightsUp(startsOn: true);
        wing.Prop("HatcheryChillies").Gives(Food.Chilli);
        var bed = wing.Prop("HatcheryBed");
        bed.AddDragonHolder<DragonLeftRightSnapperHolder>(DragonClips.Lay, HorseSnapDirection.Left);

        // The edge is in front of a sleeping dragon's wings, which would hide whoever sits there.
        bed["Edge"].LocalPosition += Vec3.Back * ColorDragons.Room;
        bed["Front"].LocalPosition += Vec3.Back * Spots.Room;
        bed.Shakes(PickSounds.Clothes, by: 6).LetsScroll().Part("Edge").Seats(CharacterAnimations.Chair);
        wing.Put(HatcheryToys.EggKeeper, at: "EggKeeperSpot");
    }

    /// <summary>
    /// A pair is a share of the clip and a value: Baby is up 0.46 at 0.15 of 1.8, which is 0.27,
    /// and still at 0.4 at 1.44.
    /// </summary>
    private static MotionClip Peep() =>
        new MotionClip("Peep", 1.8f).MoveY("Baby", 0, (0.15, 0.46), (0.8, 0.4), 0).Turn("Baby", 0, 0, 10, -10, 6, 0);
}
