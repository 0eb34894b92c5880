/*
 * Furnishes the dragons' roost. Furnish first calls the builders of the pumps, the calls and the
 * fuel sign, then adds the scenery, the beds, the food and three dragons. AddBed pairs a dragon's
 * holder with a bunk for people, and AddLife sees to steam, torches, the egg and the vent. The
 * dragons come last, once the places they are put in have been fitted out.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The warm cliffs under the volcano, where the colour dragons sleep, refuel and come when they are called.</summary>
internal static class RoostWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("Roost/Roost");

    public static void Furnish(Floor wing)
    {
        OilStations.AddTo(wing);
        DragonCalls.AddTo(wing);
        FuelSign.AddTo(wing);
        AddLife(wing);
        AddBed(wing.Prop("NestBed"), HorseSnapDirection.Left)
            .SnapsWith(DropSounds.Hay)
            .Answers(new MotionClip("Rustle", 0.9f).Squash("Front", 1, 0.8, 1.08, 0.97, 1), PickSounds.Hay);
        var gold = AddBed(wing.Prop("GoldBed"), HorseSnapDirection.Any).SnapsWith(PickSounds.Treasure);
        // The burst belongs to the whole bed, while the sparkles that follow belong to its node
        // "Glitter" alone.
        gold.BurstsOnTouch(ParticleType.MagicDust, PickSounds.Treasure)["Glitter"]
            .Sparkles()
            .Within(1.6, 0.2)
            .Stream(3);

        wing.Prop("ChiliBush")
            .Touchable()
            .Grows("Fruit", RoostToys.FireChili)
            .DropsOnTouch()
            .Answers(new MotionClip("Rustle", 1).Wobble("", 4), PickSounds.Hay);
        wing.Put(Household.Bowl, at: "BasketSpot").Holding(Food.Grapes, "Spot1");
        wing.PutDragon(DragonLook.Pickle, at: "PickleSpot");
        // AddBed has by now given the nest its holder, and DragonCalls has done so for the stone
        // house below; keep these two dragons after both.
        wing.PutDragon(DragonLook.Petal, at: "NestBed/Spot").Held();
        wing.PutDragon(DragonLook.Cinder, at: "StoneHouse/Spot").Held();
    }

    /// <summary>
    /// Returns the prop and not the holder, so that the caller can go on adding sounds and motions
    /// to the bed.
    /// </summary>
    private static Prop AddBed(Prop prop, HorseSnapDirection facing)
    {
        var bed = prop.AddDragonHolder<DragonLeftRightSnapperHolder>(DragonClips.Lay, facing);
        bed.m_Eyes = CharacterEyesState.Closed;
        bed.m_SleepingZzz = true;
        bed.m_ForbidEatDrinkEmotions = true;

        // People may sleep in the bed too, when no dragon does.
        var bunk = prop.Part("Bunk").AddBed<SnapperHolderAnimation>(Poses.Lay);
        // Each holder lists the other as its rival, so both must exist before they are linked.
        // Setting only one side would leave the other unaware that the bed is shared.
        bed.m_ConcurentSnapperHolders = [bunk];
        bunk.m_ConcurentSnapperHolders = [bed];
        return prop;
    }

    private static void AddLife(Floor wing)
    {
        wing.SetMoving(wing.Art.Descendants());

        wing["Crater"].Steam().Stream(3).Node.LocalScale = new(2, 2, 1);
        wing["Chimney"].Steam().Stream(2);
        foreach (var torch in (string[])["LeftTorch", "RightTorch"])
        {
            // The blaze appears at 0.4 of its change and swells from 0.5 to 1.15 before it settles
            // at 1. The torches start on, so the first toggle puts them out.
            var lighting = new MotionClip("Light", 0.2f).Show("Blaze", from: 0.4).Scale("Blaze", 0.5, 1.15, 1);
            wing.Prop(torch).Toggles(lighting, CastleSounds.Floor3.FireGust, RovidavSounds.CloudImpact, startsOn: true);
        }

        var peeping = new MotionClip("Peep", 0.4f)
            .MoveY("Chick", 0, 0.44)
            .Eased(Ease.OutBack)
            .MoveY("Lid", 0, 0.56)
            .Turn("Lid", 0, 14);
        var egg = wing.Prop("PeepingEgg").Toggles(peeping, VikingSounds.BabyYes1, DropSounds.Clay);
        // The body hangs on the lid, which the clip lifts by 0.56, so the place to touch rises
        // with it. What it catches goes to the egg, which does the toggling.
        Bodies.Circle(egg["Lid"], Vec2.Up * 0.2f, 0.45f, PhysicsBodyType.Click, egg);

        var vent = wing.Prop("SteamVent").SoundsWhileHeld(RovidavSounds.WaterRun);
        // The jet blows only while the vent is held; the simmering bubbles below have their own
        // node and stream regardless.
        vent.EmitsWhileHeld(vent["Jet"].Steam().Stream(30).Upwards((3, 5), 14).Slowing(1));
        vent["Jet"].Then("Simmer").Bubbles().Within(0.15, 0.2).Stream(1.5);
        vent.Answers(new MotionClip("Belch", 0.7f).Squash("Mound", 1, 0.8, 1.12, 0.95, 1), PickSounds.Gel);
    }
}
