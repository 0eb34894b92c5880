/*
 * Fits out one farm floor by looking up markers and props in its art by name and handing them to
 * the farm's other builders. A name in the art must therefore match its string in Furnish. The
 * sheet helpers put the farm's folder before a name and serve the neighbouring classes too.
 * AddCoop holds what the goose and duck coops share, while the hens get a walking area that leads
 * home to a door.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The farm behind the beach: a turf-roofed longhouse, the byre, the poultry yard and the paddock.</summary>
internal static class FarmWing
{
    private const float DoorwayRadius = 0.35f;

    public static ArtSheet Drawing => Sheet("Farm");

    public static ArtSheet Sheet(string name) => VillageIsland.Sheet($"Farm/{name}");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Descendants());

        wing["Chimney"].Steam().Stream(2);
        Brownies.Haunt(wing.Prop("RoofBrownie"));

        wing.Haystack(at: "HaySpot");
        wing.Put(Livestock.DairyCow, at: "CowSpot");
        var hamper = wing.Put(Household.Hamper, at: "HamperSpot");
        wing.Put(Food.Lettuce, at: "LettuceSpot");
        hamper.Holding(Food.Aubergine, "Spot").Holding(Food.Radish, "Spot_1");

        // The art must have a ground layer at or below "MudHole", or the next line fails on null.
        var mud = wing["MudHole"].GetBelow<GroundSubLayer>()!;
        mud.m_DropSound = DropSounds.Gel;
        mud.m_DropParticle = ParticleType.FRS_DirtPoolSplashEffectWidth;

        wing.Prop("GrainSack").Gives(FarmToys.GrainBag);
        AddCoop(wing.Prop("GooseCoop"), VikingsChickenType.Goose);
        AddCoop(wing.Prop("DuckCoop"), VikingsChickenType.Duck);
        var rocking = new MotionClip("Shake", 1.9f).Wobble("", 5);
        wing["HenHouse"].AnswersAt(new(0, 1.6f), wing["HenHouse"].CanPlay(rocking), PickSounds.Wood);
        wing.Island.AddWalkingArea(wing).HomeAt(wing["HenDoor"], DoorwayRadius);

        wing.Prop("FizzBallCrate").Gives(FarmToys.FizzBall);
        // The argument is evaluated first, so the parking place has its holder and rope before the
        // car is put there.
        wing.Put(Garage.FlyingCar, at: Garage.AddParking(wing.Prop("CarPlace"))).Held();
    }

    private static void AddCoop(Prop coop, VikingsChickenType kind)
    {
        // The children of "Track2" in the art become the track's points, in the order in which
        // they stand there.
        coop.AddHome(() =>
            new ChickenHome { m_Type = kind, m_TrackAlt1 = [.. coop.Art["Track2"].Children.Select(coop.NodeOf)] }
        );
        coop.Shakes(PickSounds.Wood, part: "Front", by: 6);
    }
}
