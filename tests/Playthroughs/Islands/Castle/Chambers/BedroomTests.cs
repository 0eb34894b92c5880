/*
 * Plays through the castle's bedroom: the shared bed, the treasury with its two locks and niche,
 * the wardrobe, and the bell rope, globe and mirror. Each test starts on the top floor through
 * Arrive and works on the floor as it is first laid out. Saves are often placed right after a tap
 * or drop, before its movement has run, and leaving and coming back then shows what was kept.
 * Things needed after a return are mostly held by name and looked up again.
 */
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Playthroughs.Islands.Castle.Chambers.Chambermaid;

namespace Marrowvale.Playthroughs.Islands.Castle.Chambers;

public class BedroomTests
{
    [Fact]
    public void Sleepers_move_up_for_each_other_and_the_baby_wakes_when_lifted_from_its_cot()
    {
        using var play = Arrive();
        bool BabyLies() => play.Find("RoyalBaby").GetBelow<StateAnimator>()!.GetBool(Poses.Lay);
        // Gives the sleepers 0.6 seconds to move, then compares their distances from the middle of
        // the bed. They are rounded to one decimal and sorted, so it does not matter who lies
        // where: two sleepers give -1.2 and 1.2.
        void AssertPlaces(params float[] expected)
        {
            play.Run(0.6f);
            var bed = play.Find("RoyalBed");
            var places = bed.GetAllBelow<Character>().Select(sleeper => sleeper.Node.Position.X - bed.Position.X);
            Assert.Equal(expected, places.Select(x => MathF.Round(x, 1)).Order());
        }

        AssertPlaces(0);
        play.Drag("Nanny", onto: At(14.4f, -0.6f));
        Assert.True(play.Find("Nanny").IsInside("Left"));
        // Saved before the sleepers have had time to move up; they must still reach their places.
        play.SaveNow();
        AssertPlaces(-1.2f, 1.2f);
        Assert.True(BabyLies());
        play.Grab("RoyalBaby");
        // The flag must drop as soon as the baby is grabbed, with no time run in between.
        Assert.False(BabyLies());
        play.MoveTo(At(17.8f, -0.6f));
        play.Drop();
        play.LeaveAndComeBack();
        // The baby counts as a third sleeper, which puts one in the middle and the others 1.6 to
        // each side.
        AssertPlaces(-1.6f, 0, 1.6f);

        play.Drag("Nanny", onto: At(23));
        play.Drag("Chamberlain", onto: At(21));
        // With both grown-ups gone the baby is alone and gets the middle.
        AssertPlaces(0);
    }

    [Fact]
    public void A_hat_and_food_go_to_the_sleeper_and_what_is_let_go_beside_him_comes_to_rest_on_the_bed()
    {
        using var play = Arrive();
        var sleeper = play.Find("Chamberlain");
        var head = play.Find("Chamberlain/HatTrigger").Position.XY;
        var crown = play.Put(Hats.KingsCrown, At(21));
        var teddy = play.Put(Nursery.Teddy, At(21));
        var cookie = play.Put(Food.Cookie, At(22));

        play.Drag(crown, onto: head);
        Assert.True(crown.IsWithin(sleeper));
        play.Drag(cookie, onto: "Chamberlain/CharacterEater");
        // The variable is not assigned again, so the wait ends only because Node's own == takes an
        // eaten thing for null. A test with "is null" would not see that.
        play.RunUntil(() => cookie == null);
        play.Drag(teddy, onto: head + new Vec2(1.5f, 0));
        // Let go at the height of the head, the teddy may sink but has to stop at least 0.9 above
        // the bed's origin, not on the floor.
        Assert.InRange(teddy.Foot.Y, play.Find("RoyalBed").Position.Y + 0.9f, head.Y);
    }

    [Fact]
    public void Two_keys_open_the_treasury_and_its_star_uncovers_the_niche()
    {
        using var play = Arrive();
        var tiara = play.Find("Shelves/Tiara").Name;
        var cake = play.Find("Niche/Cupcake").Name;
        // Taps the door and tells whether that started a clip on it. It does so while both locks
        // are empty and no longer once the first key is in.
        bool Wishes()
        {
            play.Tap("Treasury/Door");
            return play.Find("Treasury/Door").Get<ClipPlayer>()!.IsAnyPlaying;
        }

        Assert.False(play.CanTouch(tiara) || play.CanTouch(cake));
        Assert.True(Wishes());
        play.Drag("KeyTable/Keys", onto: "Treasury/SunLock");
        play.Run(2);
        Assert.False(Wishes() || play.CanTouch(tiara));
        // Drags from the same key holder as before, this time for the other lock; one key alone
        // has left the tiara out of reach.
        play.Drag("KeyTable/Keys", onto: "Treasury/MoonLock");
        // Saved before the door has had its two seconds, so the opening must carry on after a
        // save.
        play.SaveNow();
        play.Run(2);
        Assert.True(play.CanTouch(tiara));

        play.Drag("Treasury/Stars", onto: "Secret/Recess");
        play.LeaveAndComeBack();
        Assert.True(play.CanTouch(tiara) && play.CanTouch(cake));

        play.Drag("StarJewel", onto: At(3));
        play.Drag("SunKey", onto: At(12));
        // Jewel and key are out by now, and after a change of floor both treasury and niche have
        // to be shut.
        play.GoDownAndUp();
        Assert.False(play.CanTouch(tiara) || play.CanTouch(cake));
        play.LeaveAndComeBack();
        // The moon key was left in its lock, so putting the sun key back is enough.
        play.Drag("SunKey", onto: "Treasury/SunLock");
        play.Run(2);
        Assert.True(play.CanTouch(tiara));
    }

    [Fact]
    public void The_wardrobe_scrolls_keeps_its_place_and_shows_only_what_is_behind_open_doors()
    {
        using var play = Arrive();
        var dress = play.Find("Wardrobe/PrincessDress").Name;
        var armour = play.Find("Wardrobe/KnightsArmour").Name;
        Assert.True(play.CanTouch(dress));
        // Scrolls the dress out of view. What is out of view has a world scale of zero, and that
        // must still hold after the return.
        play.Hold("Wardrobe/RightArrow", seconds: 4);
        play.LeaveAndComeBack();
        Assert.Equal(Vec3.Zero, play.Find(dress).WorldScale);

        play.Drag(armour, onto: "Wardrobe/Bay10/Reach");
        Assert.True(play.Find(armour).IsInside("Bay10"));
        play.Tap("Wardrobe/LeftDoor");
        play.Tap("Wardrobe/RightDoor");
        // Saved as the doors start to shut, before the armour behind them is hidden.
        play.SaveNow();
        play.RunUntil(() => play.Find(armour).WorldScale == Vec3.Zero);
        play.LeaveAndComeBack();
        // The doors open in the other order than they shut, so neither order may matter.
        play.Tap("Wardrobe/RightDoor");
        play.Tap("Wardrobe/LeftDoor");
        play.Run(0.6f);
        Assert.True(play.CanTouch(armour));
    }

    [Fact]
    public void The_bell_rope_swings_the_globe_runs_down_and_the_mirror_shuts_after_its_tip()
    {
        using var play = Arrive();
        var tassel = play.Find("BellPull/Handle");
        var rope = play.Find("BellPull").GetBelow<VerletSystem>()!;
        var rest = tassel.Position.X;
        play.Press(tassel.Position);
        play.MoveTo(tassel.Position + new Vec3(2.5f, 1));
        // The tassel follows the finger with a lag, so wait until it is well out before letting
        // go.
        play.RunUntil(() => tassel.Position.X > rest + 2);
        play.Lift();
        // It must swing past its place of rest to the other side, not just creep back.
        play.RunUntil(() => tassel.Position.X < rest - 0.3f);
        // The rope stops updating once it is still, and only then is the place of the tassel worth
        // comparing.
        play.RunUntil(() => !rope.m_Update);
        Assert.Equal(rest, tassel.Position.X, 0.1f);

        var globe = play.Find("Globe").Get<GaublysSpinner>()!;
        play.Press("Globe");
        // A flick of 600 screen units in a tenth of a second; the spin it gives must be gone
        // entirely about three seconds later.
        play.FingerMove(play.OnScreen("Globe") + Vec2.Right * 600, seconds: 0.1f);
        play.Lift();
        Assert.InRange(globe.m_CurrentSpeed, 11, 12);
        play.Run(3.05f);
        Assert.Equal(0, globe.m_CurrentSpeed);

        bool Shows() => play.Find("Mirror").GetBelow<MagicTipsContainer>() != null;
        play.Tap("Mirror");
        play.RunUntil(Shows);
        // A tap while the tip shows must not close it; it goes away by itself later.
        play.Tap("Mirror");
        play.SaveNow();
        Assert.True(Shows());
        play.RunUntil(() => !Shows());
        play.Run(0.7f);
        play.Tap("Mirror");
        play.RunUntil(Shows);
        // Left with the tip open, unlike the save above: on return the tip is gone and the mirror
        // off.
        play.LeaveAndComeBack();
        play.Run(0.2f);
        Assert.False(Shows() || play.Find("Mirror").Get<MagicMirror>()!.IsOn());
    }
}
