/*
 * Builds with the kits: each part on offer is pulled out and dropped on a slot that suits it, and
 * a finished house is held by its roof. The parts go into one composition after another without a
 * reset, so each drop meets what the earlier ones built.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.Everywhere;

public sealed class KitTests
{
    [Theory]
    [InlineData(Worlds.SkySailorVillage, 1, "HouseButton")]
    [InlineData(Worlds.SkySailorVillage, 1, "WindButton")]
    [InlineData(Worlds.SkySailorVillage, 1, "ClothesButton")]
    [InlineData(Worlds.SkySailorVillage, 1, "DragonButton")]
    [InlineData(Worlds.SkySailorVillage, 1, "ShipButton")]
    [InlineData(Worlds.SantasWorkshop, 2, "SnowmanButton")]
    public void A_part_goes_where_the_finger_points(string world, int floor, string button)
    {
        using var play = Playtest.OnIsland(world, floor);
        var station = play.OpenKit(button);
        play.Run(3);
        // Names are listed before the first pull, without the locked snowman templates. The prefix
        // is cut off, so OfferWheel would become Wheel, which is what PullPart takes.
        var offers = station
            .GetAllBelow<UniversalSelectorEntityBase>(includeInactive: true)
            .Where(offer => offer is not SnowmanCompositorTemplateEntity { m_Locked: true })
            .Select(offer => offer.Name["Offer".Length..])
            .ToList();
        Assert.NotEmpty(offers);

        foreach (var (i, offer) in offers.Index())
        {
            var part = play.PullPart(offer).Get<CompositorSnapper>()!;
            var slots = station.GetComposition()!.GetAllBelow<CompositorSnapperHolder>().Where(it => it.Suits(part));
            // Spreads the parts over the slots: with three that suit, offers 0, 1, 2 and 3 aim at
            // slots 0, 1, 2 and 0. If none suits, the remainder by zero throws and the test fails.
            var slot = slots.ElementAt(i % slots.Count());
            play.FingerMove(play.OnScreen(slot.Node.Position.XY), 0.4f);
            // The wind machine's wheels carry their sockets round.
            play.FingerMove(play.OnScreen(slot.Node.Position.XY), 0.02f);
            play.Drop();
            Assert.True(part != null && part.GetSnapperHolder() == slot, $"{offer} missed {slot.Name}.");
        }
    }

    [Fact]
    public void A_house_held_by_its_roof_and_let_go_stays()
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        play.OpenKit("HouseButton");
        var house = play.Find("HouseLonghall");
        // A point 4 units above the house's position and a little to the left, where its roof is.
        play.Press(house.Position.XY + new Vec2(-0.45f, 4));
        play.Run(0.6f);
        Assert.Equal(house, play.HeldBy());
        play.Drop();
        Assert.Equal(PlacementStates.IdleAfterSnap, house.State);
    }
}
