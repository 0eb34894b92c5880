/*
 * Furnishes the garden floor and supplies the soil logic that plant houses and flower pots have in
 * common. Furnish sets up the pump first, because the stand that AddPump returns is where the tin
 * can is placed, and then gives the three houses the same soil and shake. AddSoil ties together a
 * liquid container that collects the water, a holder for the grown flower and a component that
 * creates it. MagicFlowerPot calls AddSoil too, so a change there affects the pots as well as the
 * houses.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Objects.LiquidContainerType;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The garden: a pump, three plant houses, the gardener's pots and cans, and a lawn to mow.</summary>
internal static class DwarfGarden
{
    public static void Furnish(Floor garden)
    {
        garden["Smoke"].Steam().Stream(2.5).Full();
        Array.ForEach(garden.All("Butterfly"), Flit);
        Thing.Over(garden, garden.Art["Lawn"]).Body(PhysicsBodyType.Lawn).Add<Lawn>();

        // The stand is kept because the tin can further down starts out held on its "Spot", under
        // the running water.
        var stand = AddPump(garden.Prop("Pump"));
        foreach (var name in (string[])["RedHouse", "GoldHouse", "BlueHouse"])
        {
            var house = garden.Prop(name);
            // Ordinary and magical water both count here, and the capacity of 1.4 is twice that of
            // the magic flower pot, which takes magical water alone.
            house.AddSoil<PlantHouseSH>(capacity: 1.4f, FoodSmallContainer, FoodBigContainer, MagicalWaterCan);
            house.Answers(
                new MotionClip("Shake", 0.9f).ScaleX("", 1, (0.2, 1.15), (0.5, 0.92), (0.75, 1.05), 1).Wobble("", 5),
                PickSounds.Glass
            );
        }
        garden.Prop("PotStack").Gives(GardenersToys.MagicFlowerPot);
        garden.FruitTree(at: garden.Mark(18.4f, -2.7f), Food.Cherries);

        garden.Put(GardenersToys.TinCan, at: stand["Spot"]).Held();
        garden.Put(GardenersToys.TwinCan, at: garden.Mark(5.9f, -4.8f));
        garden.Put(GardenersToys.DewCan, at: garden.Mark(14.3f, -0.9f));
        garden.Put(GardenersToys.StarCan, at: garden.Mark(19.3f, -4.4f));
        garden.Put(GardenersToys.MagicFlowerPot, at: garden.Mark(17.7f, -3.9f));
        garden.Put(GardenersToys.LadybirdMower, at: garden.Mark(8.5f, -4.6f));
        garden.Put(GardenersToys.LawnRake, at: garden.Mark(13.2f, -4.7f));
        garden.Put(TerraceFolk.Bramble, at: garden.Mark(15.1f, -3.7f));
    }

    /// <summary>Soil that brings up a flower at "Spot", in place of the part "Sprout", when "Near" is watered.</summary>
    /// <param name="bed">A plant house or a pot.</param>
    /// <param name="capacity">About the seconds of pouring that a flower takes.</param>
    /// <param name="waters">The kinds of vessel that can water it.</param>
    public static THolder AddSoil<THolder>(this Thing bed, float capacity, params LiquidContainerType[] waters)
        where THolder : PlantHouseSH, new()
    {
        // The container is made before its holder, since the holder needs a reference to it. Its
        // m_PlantHouse can be filled in last of all, because that component in turn needs the
        // holder.
        var soil = bed.AddContainer<PlantHouseLC>(
            "Spot",
            new()
            {
                m_MaxValue = capacity,
                m_ContainerType = FoodBigContainer,
                m_CanTakeFrom = [.. waters],
            }
        );
        // THolder lets the caller choose a subclass such as FlowerPotSH and get it back typed, so
        // that it can set further fields on the result.
        var holder = bed.AddHolder(() => new THolder { m_LiquidContainer = soil, m_FlowerSmall = bed["Sprout"] });
        bed["Sprout"].Loops(Liveliness.Every(2.8f).Sway("", 9));
        // This closes the loop between the three: the soil knows the creator, the creator knows
        // the holder, and the holder knows the soil. The templates come from
        // GardenersToys.Flowers, so a flower added there can grow here too.
        soil.m_PlantHouse = bed.Add(() =>
            new PlantHouseIC
            {
                m_PossibleObjectsToCreate = [.. GardenersToys.Flowers.Select(Toys.Template)],
                m_FlowerParent = bed["Spot"],
                m_SnapperHolder = holder,
            }
        );
        return holder;
    }

    private static void Flit(Node butterfly)
    {
        // Each track ends on the value it began with, so the looping clip starts again without a
        // jump.
        butterfly.Plays(
            new MotionClip("Flit", 7)
                .Looping()
                .MoveX("", 0, 0.9, 1.4, 0.5, 0)
                .MoveY("", 0, 0.5, 0, 0.3, -0.3, 0)
                .ScaleX("", 1, 0.4, 1, 0.4, 1, 0.4, 1, 0.4, 1, 0.4, 1, 0.4, 1, 0.4, 1, 0.4, 1)
        );
        butterfly.Add<AnimationRandomStart>();
    }

    /// <returns>The stand under the pump's spout.</returns>
    private static Thing AddPump(Prop pump)
    {
        // The stand becomes a holder before the tap is added, because the tap's factory looks up a
        // SnapperHolder on it.
        var stand = pump.Part("Stand").HoldsAnything(widest: 2.4f);
        // The handle goes down and up four times. OpenKey at 0.1 comes before CloseKey at 0.95, so
        // the flow is opened and closed within one run of the clip. Both clip names come from
        // WaterPipe, which is given the player that holds them.
        var pumping = new MotionClip(WaterPipe.m_FlowAnimation, 3.6f)
            .Turn("Handle", 0, -42, 0, -42, 0, -42, 0, -42, 0)
            .Squash("Barrel", 1, 1.02, 0.98, 1.02, 0.98, 1.02, 0.98, 1.02, 1)
            .Event(0.1, nameof(WaterPipe.AnimationKeyFrame), WaterPipe.OpenKey)
            .Event(0.95, nameof(WaterPipe.AnimationKeyFrame), WaterPipe.CloseKey);
        var player = pump.Root.CanPlay(new MotionClip(WaterPipe.m_IdleAnimation), pumping);
        pump.AddTap(
            Drinks.Water,
            () => new WaterPipe { m_PourAnimation = player, m_Snapper = stand.Get<SnapperHolder>() }
        );
        pump.RunsInto(stand["Spot"]);
        pump.SoundsOnTouch(PickSounds.Metal);
        return stand;
    }
}
