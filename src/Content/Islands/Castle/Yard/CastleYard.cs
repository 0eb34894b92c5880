using Marrowvale.Content.Horses;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The open half of the castle's lowest floor: stable, barn, hen, well, sand pit, gate and shore.</summary>
internal static class CastleYard
{
    public static ArtSheet Drawing => Oakhollow.Sheet("Yard/Yard");
    public static ArtSheet Props => Oakhollow.Sheet("Yard/Props");

    public static void Furnish(Floor yard)
    {
        AddStable(yard);
        yard.Barn(at: "BarnSpot");
        yard.Hen(at: "HenSpot");
        yard.Prop(Props["EggNest"], at: "NestSpot")
            .Gives(
                YardToys.ChickEgg,
                YardToys.DuckEgg,
                YardToys.EmberEgg,
                YardToys.PuddleEgg,
                YardToys.CloverEgg,
                YardToys.BerryEgg
            )
            .Hops();
        yard.Well(at: "WellSpot");
        AddPlayground(yard);
        yard.Portcullis();
        AddShore(yard);
    }

    private static void AddStable(Floor yard)
    {
        yard.Put(Ponies.WhiteHorse, yard.StrawBed(at: "StrawSpot", HorseSnapDirection.Right)["Spot"]).Held();
        yard.Haystack(at: "HaySpot");
        var pegs = yard.Pegs(at: "PegsSpot");
        yard.Put(Household.Brush, pegs["Spot1"]).Held();
        yard.Put(Household.Basket, pegs["Spot3"]).Held();
        yard.Prop("Lantern")
            .Toggles(
                new MotionClip("Light", 0.3f).Show("Lit", from: 0.6).Show("Flame", from: 0.6).Wobble("Body", 12),
                CastleSounds.CandleOn,
                CastleSounds.CandleOff,
                startsOn: true
            );
        yard.Prop(Props["Trough"], at: "TroughSpot")
            .Floats(widest: 1.3f)
            .Bathes("Bath")
            .Jolts(CastleSounds.WaterSplash);
    }

    private static void AddPlayground(Floor yard)
    {
        yard.FruitTree(at: "TreeSpot", Food.Apple);
        yard.Put(Seats.Bench, at: "BenchSpot").Holding(People.Grandpa, "Right/Spot");
        var crumble = new MotionClip("Crumble", 0.5f)
            .ScaleX("Castle", 1, (0.25, 0.9), 1.3, 0.9)
            .ScaleY("Castle", 1, (0.25, 1.1), 0.01);
        yard.Prop(Props["SandCastle"], at: "SandCastleSpot").Toggles(crumble, DropSounds.Hay, CastleSounds.MagicGrow);
    }

    private static void AddShore(Floor yard)
    {
        yard.MoorsShip(at: "Mooring", signpost: "SignpostSpot");
        yard.StartsAt("Arrival");
        yard.LeapingFish(at: "HerringSpot", Food.Herring, pause: 1.5f);
        yard.LeapingFish(at: "SalmonSpot", Food.Salmon, pause: 3.4f);
        yard.Add(() => new GroundSubLayersHub { m_Layers = [Water("FarWater"), Water("NearWater")] });
        yard["Ripples"].Plays(new MotionClip("Swell", 4).Looping().MoveX("", 0, 0.25, 0).Bob("", 0.04));
        yard["Sails"].Spins(-25);

        GroundSubLayer Water(string name) => yard[name].GetBelow<GroundSubLayer>()!;
    }

    /// <summary>The prop's part "Body" bounces under a finger.</summary>
    public static Prop Hops(this Prop prop)
    {
        var hop = prop.Root.CanPlay(new MotionClip("Hop", 0.5f).Squash("Body", 1, (0.2, 0.88), 1.07, 1));
        return prop.With(it => it.Add(() => new ShiverOnTouch { Shiver = hop }));
    }
}
