/*
 * Rubs mud, soap, sponge and towel over people and puts bathers into water, then checks the
 * patches, bubbles and wetness left on them. Use carries a tool through one whole rub and back to
 * its place, so tests can chain tools. Many tests leave and come back midway, which shows that the
 * state is saved and not just drawn.
 */
using Marrowvale.Content.Bathing;
using static Marrowvale.Game.Characters.PutosSpriteType;

namespace Marrowvale.Playthroughs.Things.Care;

public class BathTests
{
    /// <summary>
    /// Soap patches are counted under the sprite type Putos; this name makes the checks readable.
    /// </summary>
    private const PutosSpriteType Foam = PutosSpriteType.Putos;

    [Fact]
    public void Mud_is_soaped_over_and_sponged_off_with_a_laugh()
    {
        using var play = Minder.With(People.Boy, Toiletries.MudBucket, Toiletries.Soap, Toiletries.Sponge);
        play.LeaveAndComeBack();
        Use(play, "MudBucket", until: () => play.PatchesOn("Boy", DirtLeaves) > 5);
        // Soap replaces the mud, so the dirt count falls to zero while foam takes its place.
        Use(play, "Soap", until: () => play.PatchesOn("Boy", DirtLeaves) == 0);
        Assert.True(play.Find("Boy/BubblesController").Get<ParticleEmitter>() is { Emitting: true, Rate: > 10 });

        // The sponge is not put back through Use, so it is still in the hand when the laugh is
        // awaited.
        play.Grab("Sponge");
        play.Rub("Boy", until: () => play.PatchesOn("Boy", Foam) == 0);
        play.RunUntil(() => play.LipsOf("Boy") == "Laugh");
    }

    [Fact]
    public void Foam_goes_by_itself_in_the_tray_and_on_leaving()
    {
        using var play = Minder.With(People.Girl, Toiletries.Soap);
        // Each ending must clear the foam on its own, so the girl is soaped anew every round. The
        // tray comes last because it takes her off the floor.
        foreach (var end in (Action[])[() => play.Run(65), play.LeaveAndComeBack, () => play.PutInTray("Girl")])
        {
            Use(play, "Soap", until: () => play.PatchesOn("Girl", Foam) > 3, "Girl");
            end();
            Assert.Equal(0, play.PatchesOn("Girl", Foam));
            Assert.False(play.Find("Girl/BubblesController").Get<ParticleEmitter>()!.Emitting);
        }
    }

    [Fact]
    public void A_bather_drips_also_next_day_until_the_towel_has_dried_them()
    {
        using var play = Minder.With(floor => floor.Tub(floor.Mark(13, -3)), People.Boy, Toiletries.Towel);
        // Finds the boy again at each call, since he may be another node after leaving and coming
        // back.
        bool IsWet() => play.Find("Boy").Get<WetEffect>()!.m_On;
        play.Drag("Boy", onto: "Tub/Seat");
        play.Drag("Boy", onto: (5, Minder.Ground + 1));
        play.LeaveAndComeBack();
        Assert.True(IsWet());

        var start = Clock.Time;
        Use(play, "Towel", until: () => !IsWet());
        // The seven seconds cover fetching the towel, rubbing and taking it back.
        Assert.InRange(Clock.Time - start, 0, 7);
        play.LeaveAndComeBack();
        Assert.False(IsWet());
    }

    [Theory]
    [InlineData("BatBaby")]
    [InlineData("YardHen")]
    public void Babies_and_birds_keep_their_heads_above_the_water(string who)
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 0);
        play.ScrollTo("Trough");
        var place = play.Find("Trough").Position.XY;
        var bather = play.Put(who, place + new Vec2(-3, -1.5f));
        play.Drag(bather, onto: place + new Vec2(0.3f, 1));
        Assert.True(bather.IsInside("Trough"));
        // The bather is let go one unit above the trough's origin and may sink, but not below that
        // origin.
        Assert.InRange(bather.Position.Y, place.Y, place.Y + 1);
    }

    [Fact]
    public void An_apple_from_a_bathers_hand_can_still_be_eaten()
    {
        using var play = Minder.With(floor => floor.Tub(floor.Mark(13, -3)), People.Boy, People.Girl, Food.Apple);
        play.Drag("Apple", onto: "Boy/LeftArm3 1/HandTrigger");
        play.Drag("Boy", onto: "Tub/Seat");
        // The apple must stay in the boy's hand through his move into the tub, or the next drag
        // would only prove that a loose apple can be eaten.
        Assert.True(play.Find("Apple").IsInside("Boy"));

        play.Drag("Apple", onto: play.MouthOf("Girl"));
        play.RunUntil(() => play.Count("Apple") == 0);
    }

    [Fact]
    public void The_towel_hangs_open_on_its_hook_and_lies_folded_elsewhere()
    {
        using var play = Minder.With(floor => floor.TowelHook(floor.Mark(9, 0, stands: false)), Toiletries.Towel);
        play.Drag("Towel", onto: "TowelHook/Reach");
        play.LeaveAndComeBack();
        Assert.True(play.Find("Towel").IsInside("TowelHook") && play.Find("Towel/Open").IsActive);
        play.Drag("Towel", onto: (4, Minder.Ground));
        // Off the hook the towel has to fold again and still take a touch.
        Assert.True(play.Find("Towel/Folded").IsActive && play.CanTouch("Towel"));
    }

    /// <summary>
    /// Rubs with a tool until the condition holds and returns it to where it lay. The place is read
    /// before the grab, because the tool's position follows the finger afterwards.
    /// </summary>
    private static void Use(Playtest play, string tool, Func<bool> until, string on = "Boy")
    {
        var home = play.Find(tool).Position.XY;
        play.Grab(tool);
        play.Rub(on, until);
        play.MoveTo(home);
        play.Drop();
    }
}
