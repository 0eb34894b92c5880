/*
 * Plays the workshop floor: the snowman kit on its pedestal, the gift that runs on the calendar,
 * the jacuzzi, the holders and the toys. Visit opens the floor, Open and Close go in and out of
 * the kit with time for it to settle, and Slot reaches into whatever stands on the pedestal. Parts
 * marked m_Template are ghosts that show where a real part may go, so most counts have to leave
 * them out. Snowmen on the pedestal are not among SnowmenAbroad.
 */
using Marrowvale.Game.Islands.Harbour;
using Marrowvale.Game.Kits;
using Tumbo.Helpers.Timers;

namespace Marrowvale.Playthroughs.Islands.Harbour;

public sealed class WinterTests
{
    private static SnowmanComposition Pedestal => Stage.Find<SnowmanComposition>()!;

    private static int SnowmenAbroad => RegisterManager.Find<SnowmanRegistrator>()!.GetSnowmanCount();

    [Fact]
    public void A_face_waits_under_the_dome_for_a_body_and_then_leaves_as_one_snowman()
    {
        using var play = Visit();
        Open(play);
        play.PickTab(2);
        play.FitPart("SnowmanCherryNose", Slot("Nose"));
        Close(play);
        // A nose without a body is no snowman yet, so the dome stays shut over it and the nose is
        // out of reach.
        Assert.True(play.Find("Pedestal/Dome/Glass").IsActive);
        Assert.False(play.CanTouch("SnowmanCherryNose"));

        Open(play);
        play.FitPart("SnowmanBerryBody", Slot("Body"));
        play.Run(1);
        // Saving and then going to another floor and back comes at the very moment the snowman is
        // completed, and must not disturb it.
        play.SaveNow();
        play.JumpToFloor(1);
        play.JumpToFloor(2);
        play.Run(4);
        // Only a nose and a body were fitted, yet no ghost may remain, not even in the slots that
        // got nothing.
        Assert.DoesNotContain(Pedestal.GetAllBelow<SnowmanObjectType>(), part => part.m_Template);

        var snowman = Pedestal.m_Holder.GetAnySnappedSnapper()!.Node;
        play.Drag(snowman, onto: play.Find("SnowmanSpot").Position.XY + new Vec2(-7, 1));
        // One snowman stood on the floor from the start, so the new one makes two, and the
        // pedestal is free for the next.
        Assert.Equal((2, false), (SnowmenAbroad, Pedestal.IsCompleted()));
        play.LeaveAndComeBack();

        // Nose and body are found separately and must have the same snowman above them, otherwise
        // loading has split it.
        Assert.Same(
            play.Find("SnowmanCherryNose").GetAbove<SnowmanEmotions>(),
            play.Find("SnowmanBerryBody").GetAbove<SnowmanEmotions>()
        );
        // The pedestal has its own four parts again for the next snowman.
        Assert.Equal((2, 4), (SnowmenAbroad, Pedestal.GetAllBelow<SnowmanObjectType>().Length));
    }

    [Fact]
    public void A_snowman_goes_back_on_the_pedestal_and_a_part_taken_off_leaves_a_ghost()
    {
        using var play = Visit();
        var aside = play.Find("SnowmanSpot").Position.XY + Vec2.Up * 5;
        play.Drag(
            Stage.FindAll<SnowmanObjectType>().First(part => !part.m_Template).GetAbove<SnowmanEmotions>()!.Node,
            onto: "Pedestal/Lift/Berth/Reach"
        );
        // The only snowman abroad is now on the pedestal, hence 0.
        Assert.Equal((0, 3), (SnowmenAbroad, Pedestal.GetStars()));

        Open(play);
        play.Drag(Slot("Nose").Children.First(child => child.Has<SnowmanObjectType>()), onto: aside);
        play.Run(2);
        Assert.True(Slot("Nose").GetBelow<SnowmanObjectType>()!.m_Template);
        Close(play);
        play.LeaveAndComeBack();
        // A missing nose costs one star, from 3 to 2, but the snowman still counts as complete and
        // the dome stays open. It is the body that decides.
        Assert.Equal((true, 2), (Pedestal.IsCompleted(), Pedestal.GetStars()));
        Assert.False(play.Find("Pedestal/Dome/Glass").IsActive);
    }

    [Fact]
    public void The_last_body_and_the_wound_up_gift_wait_for_the_calendar()
    {
        using var play = Visit();
        // From here on time stands still for whatever asks the Clock, however long the play runs,
        // and moves only when the test sets Now.
        var calendar = new SetCalendar { Now = Clock.Calendar.GetUtcNow() };
        Clock.Calendar = calendar;
        play.Run(1.2f);
        Assert.Equal([true, true, true, false], Unlocked());
        Assert.True(play.CanTouch("GiftClock/Surprise"));

        play.Tap("GiftClock/Key");
        calendar.Now += TimeSpan.FromSeconds(15);
        play.LeaveAndComeBack();
        play.Run(2.2f);
        var gift = Stage.Find<GiftBoxStateController>()!;
        // The key winds the gift for a minute. Of its 60 seconds 15 have gone by on the calendar,
        // and the 2.2 played since do not count, which leaves 00:45.
        Assert.Equal((false, "00:45"), (gift._giftBox.IsActive, gift._txtTimer.Text));
        // Pressed where the gift would be, since what is hidden might still be taken by mistake.
        play.Press(gift._giftBox.Position.XY + Vec2.Up * 0.4f);
        Assert.False(play.HeldBy()?.Has<DynamicObject>() == true, "There is a gift before its time.");
        play.Lift();

        Open(play);
        // The day passes while the kit is open, so the last body has to unlock before the player's
        // eyes, with its sound.
        calendar.Now += TimeSpan.FromDays(1);
        play.Run(1.2f);
        Assert.Equal([true, true, true, true], Unlocked());
        Assert.Contains(CastleSounds.MagicDust, play.Sounds.Played);
        Close(play);

        // It can be wound again, too, when the computer's clock was set back meanwhile.
        play.Tap("GiftClock/Key");
        calendar.Now -= TimeSpan.FromHours(8);
        play.Run(1.2f);
        play.Tap("GiftClock/Key");
        // A minute after the second winding is enough, although the end of the first one now lies
        // more than eight hours ahead.
        calendar.Now += TimeSpan.FromMinutes(1);
        play.Run(1.2f);
        play.Grab("GiftClock/Surprise");
        Assert.True(play.HeldBy()!.Has<XMasToy>());

        static IEnumerable<bool> Unlocked() =>
            Stage.Find<SS_TimerController>()!.timers.Select(timer => timer.IsComplete());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_snowman_melts_in_the_jacuzzi_and_the_steam_stops(bool saved)
    {
        using var play = Visit();
        var snowman = play.Find("SnowmanClassicBody").GetAbove<SnowmanEmotions>()!.Node;
        play.Drag(snowman, onto: play.Find("Jacuzzi").Position.XY + new Vec2(1, 4));
        play.Run(1);
        Assert.True(play.Sounds.IsAudible(XmasMarketSounds.JacuzziMeltingLoop));
        // A save in the middle of melting must not bring the snowman back when the island is
        // loaded later.
        if (saved)
        {
            play.SaveNow();
        }
        play.Run(9);

        // A destroyed node compares equal to null, though the variable was never set again.
        Assert.True(snowman == null);
        Assert.False(play.Sounds.IsAudible(XmasMarketSounds.JacuzziMeltingLoop));
        play.LeaveAndComeBack();
        // Ghosts on the pedestal are left out of the count, as they are there with or without a
        // snowman.
        Assert.Equal((0, 0), (SnowmenAbroad, Stage.FindAll<SnowmanObjectType>().Count(part => !part.m_Template)));
    }

    [Fact]
    public void The_holders_keep_what_they_are_given()
    {
        using var play = Visit();
        var bauble = play.Find("StarBauble");
        play.Drag(bauble, onto: play.Find("Tree").Position.XY + new Vec2(0.6f, 3.6f));
        var name = bauble.Name;
        // The bauble is hung at a free point of the tree, so its exact place has to be saved and
        // not just the tree as its holder.
        var hung = bauble.Position.XY;
        play.Drag("FeltStockingGift", onto: "SantaBag/Reach");
        play.Drag("HollyWreathGift", onto: "SantaBag/Reach");
        play.Drag("WoollyMittenGift", onto: "Sleigh/Driver");
        play.Drag("StarBlock", onto: "WinterToyBox");
        // The stocking's surprise is taken as it comes, so its name has to be noted for the search
        // after loading.
        var surprise = play.Find("Stocking").GetBelow<DynamicObject>()!.Node;
        var surpriseName = surprise.Name;
        play.Drag(surprise, onto: "SurprisePit/Spot5");
        Assert.True(Stage.Find<XMasSock>()!.IsReady());
        play.LeaveAndComeBack();
        play.Run(1);

        Assert.True(play.Find(name).IsInside("Tree"));
        Assert.InRange(Vec2.Distance(hung, play.Find(name).Position.XY), 0, 0.02f);
        Assert.True(play.Find("StarBlock").IsInside("WinterToyBox"));
        Assert.True(play.Find(surpriseName).IsInside("SurprisePit"));
        Assert.Equal(2, play.Find("SantaBag").Get<SantaBag>()!.GetSnappedCount());
        // Both gifts are in the bag, but exactly one of them can be reached.
        Assert.NotEqual(play.CanTouch("FeltStockingGift"), play.CanTouch("HollyWreathGift"));
        Assert.True(play.Find("WoollyMittenGift").IsInside("Sleigh") && play.CanTouch("WoollyMittenGift"));
    }

    [Fact]
    public void The_pot_boils_the_cup_fills_and_the_toys_answer()
    {
        using var play = Visit();
        var stove = Stage.Find<XMasStovetopFireplace>()!;
        play.Drag("LogBasket", onto: "Hearth/Fire");
        Assert.Equal(2, stove.m_FireLevel);
        Assert.True(play.Sounds.IsAudible(XmasMarketSounds.JacuzziBoil));

        var globe = play.Find("SnowGlobe").Get<XMasBall>()!;
        play.Drag(globe.Node, onto: globe.Node.Position.XY + new Vec2(-2, -4));
        Assert.True(globe.m_Snow.Emitting);

        play.JumpToFloor(1);
        play.JumpToFloor(2);
        var cup = play.Find("XmasCup").Get<XmasCupLC>()!;
        play.Drag(cup.Node, onto: "CoffeeMaker/Under");
        // One long wait serves three things: the cup fills up, the fire burns down from 2 to 1 and
        // the globe's snow settles.
        play.Run(11);
        Assert.Equal((LiquidContainer.Full, true), (cup.GetLiquidFillRate(), cup.m_ParticlesSteam.Emitting));
        Assert.Equal((1, false), (stove.m_FireLevel, globe.m_Snow.Emitting));

        var star = play.Find("JingleStar").Get<XMasToy>()!;
        // Carry leaves the star in hand, so it dangles below the finger until Drop; only then does
        // its rotator come to rest and switch off.
        play.Carry(star.Node, to: star.Node.Position.XY + new Vec2(1, 4));
        play.Run(1);
        Assert.True(star.m_Rotator.Node.Position.Y < star.Node.Position.Y - 0.5f);
        play.Drop();
        play.Run(1);
        Assert.False(star.m_Rotator.Enabled);
    }

    [Fact]
    public void A_toy_that_stands_alone_by_the_cocoa_machine_can_be_taken_again()
    {
        using var play = Visit();
        play.Drag("JingleStar", onto: "CoffeeMaker/Under");

        // Whatever else stands on the floor's shelves would push it forward.
        var star = play.Find("JingleStar");
        var others = star.Parent!.Children.Where(thing => thing != star && thing.Position.Z > star.Position.Z).ToList();
        // The list was copied before, because destroying a thing takes it out of the Children
        // being walked.
        others.ForEach(thing => thing.DestroyNow());
        play.Run(1);
        Assert.True(play.CanTouch(star));
    }

    private static Playtest Visit() => Playtest.OnIsland(Worlds.SantasWorkshop, floor: 2);

    /// <summary>
    /// Needs something on the pedestal, be it a snowman or its outline; the type is the slot's name
    /// without "Slot", such as "Nose" or "Body".
    /// </summary>
    private static Node Slot(string type) => Pedestal.m_Holder.GetAnySnappedSnapper()!.Node[$"Model/{type}Slot"];

    private static void Open(Playtest play)
    {
        play.OpenKit("SnowmanButton");
        play.Run(3);
    }

    private static void Close(Playtest play)
    {
        play.CloseKit();
        play.Run(2);
    }

    private sealed class SetCalendar : TimeProvider
    {
        public DateTimeOffset Now { get; set; }

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
