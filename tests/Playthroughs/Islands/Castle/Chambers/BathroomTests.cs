/*
 * Plays through the castle's bathroom: who sits where in the bath, how foam, water, paste and
 * perfume act on the girl, and what the toilet stall and the linen chest hide. Each test starts
 * from a fresh play on the top floor through Arrive and moves things by drags, carries and taps. A
 * drag lets go at its end, while a carry keeps hold until Lift or Drop, so steps in between happen
 * with the thing in hand. Many tests leave and come back, or save halfway, to check that the state
 * outlasts it.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Playthroughs.Things.Care;
using static Marrowvale.Playthroughs.Islands.Castle.Chambers.Chambermaid;

namespace Marrowvale.Playthroughs.Islands.Castle.Chambers;

public class BathroomTests
{
    private const string Girl = "Goldie";
    private const PutosSpriteType Foam = PutosSpriteType.Putos;

    [Theory]
    [InlineData(-1.5f, "Left")]
    [InlineData(-0.8f, "Left")]
    [InlineData(0.8f, "Right")]
    [InlineData(1.5f, "Right")]
    public void A_bather_sits_at_the_end_that_the_child_aims_at_however_high(float x, string end)
    {
        using var play = Arrive();
        foreach (var y in (float[])[0.7f, 1.6f, 2.5f, 5])
        {
            // Takes her to the same spot beside the bath first, so that each height is tried from
            // there and not from the end she reached before.
            play.Drag(Girl, onto: play.Find("Bath").Position.XY + new Vec2(3.2f, -1.3f));
            // The sign of x picks the end and y must not matter: at -0.8 she belongs in Left,
            // whether let go at 0.7 or at 5.
            play.Drag(Girl, onto: play.Find("Bath").Position.XY + new Vec2(x, y));
            Assert.True(play.Find(Girl).IsInside(end), $"Let go at {y}, she is not there.");
        }
    }

    [Fact]
    public void Whoever_is_let_go_on_a_bather_sits_down_beside_them()
    {
        using var play = Arrive();
        // The girl is not dragged here, so the test leans on the place the floor gives her at the
        // start.
        play.Drag("Nanny", onto: Girl);
        Assert.True(play.Find("Nanny").IsInside("Left") && play.Find(Girl).IsInside("Right"));
    }

    [Fact]
    public void A_toy_floats_in_the_bath_but_a_bather_takes_what_is_given_to_her()
    {
        using var play = Arrive();
        var boat = play.Here("ToyBoat");
        // The same offset that seats a person in Left, which shows that a toy goes to the water
        // instead.
        play.Drag(boat, onto: play.Find("Bath").Position.XY + new Vec2(-0.8f, 1.6f));
        Assert.True(play.Find(boat).IsInside("Water"));
        play.Drag("PerfumeBottle", onto: Girl);
        Assert.True(play.Find("PerfumeBottle").IsInside(Girl));
    }

    [Fact]
    public void Foam_stays_until_the_shower_runs_and_the_towel_dries_only_once_it_is_off()
    {
        using var play = Arrive();
        var towel = play.Here("Towel");
        // Looks the girl up on each call, so no reference is held over the leaving and coming
        // back.
        WetEffect Wet() => play.Find(Girl).Get<WetEffect>()!;
        play.Drag(Girl, onto: At(36.8f, -2.9f));
        play.RunUntil(() => play.PatchesOn(Girl, Foam) > 3);
        play.Drag(Girl, onto: At(32, -1));
        // Time in the bath with the shower still off, in which the foam must not wash away.
        play.Run(0.5f);
        Assert.True(play.Find(Girl).IsInside("Bath") && play.PatchesOn(Girl, Foam) > 3);

        play.Tap("Bath/Handle");
        play.RunUntil(() => play.PatchesOn(Girl, Foam) == 0);
        // Left with the shower running: it has to be heard again on return and to keep her wet.
        play.LeaveAndComeBack();
        play.ScrollTo("Bath");
        play.RunUntil(() => play.Sounds.IsAudible(CastleSounds.Floor3.ShowerLoop));
        Assert.True(Wet() is { m_On: true, m_ContinuesOn: true });

        play.Tap("Bath/Handle");
        // Turning the shower off ends the supply but not the wetness, so m_On stays true until she
        // dries.
        Assert.True(Wet() is { m_On: true, m_ContinuesOn: false });
        play.Grab(towel);
        var start = Clock.Time;
        play.Rub(Girl, until: () => !Wet().m_On);
        // Rubbing has to end the wetness in under half of m_DisableTime, so a wait for that time
        // to run out would not pass.
        Assert.True(Clock.Time - start < Wet().m_DisableTime / 2);
    }

    [Fact]
    public void The_pail_spills_on_its_hook_and_fills_again_only_under_a_running_shower()
    {
        using var play = Arrive();
        int Level() => play.Find("BathPail").Get<LiquidContainer>()!.GetLiquidFillRate();
        play.Carry("BathPail", to: "PailHook");
        play.Lift();
        // Saved before the pail has run empty; the spilling must still finish, with the pail left
        // on its hook.
        play.SaveNow();
        play.RunUntil(() => Level() == 0);
        Assert.True(play.Find("BathPail").IsInside("PailHook"));

        play.Carry("BathPail", to: play.Find("Bath/Rain").Position + Vec3.Down);
        play.Run(1);
        Assert.Equal(0, Level());
        // A second finger, because the first still holds the pail under the rain.
        play.Tap("Bath/Handle", finger: 1);
        play.RunUntil(() => Level() > 10);
    }

    [Fact]
    public void Brushing_takes_paste_and_movement_and_perfume_pleases()
    {
        using var play = Arrive();
        bool HasPaste() => play.Find("Toothbrush").Get<ToothBrush>()!.HasPaste();
        play.Carry("ToothpasteTube", to: "Toothbrush/Bristles", by: "Nozzle");
        play.RunUntil(HasPaste);
        // The brush gets its paste, then the tube is put away before leaving, so the paste seen on
        // return is what was kept.
        play.MoveTo(At(40));
        play.Drop();
        play.LeaveAndComeBack();
        Assert.Equal(Vec3.One, play.Find("Toothbrush/Paste").LocalScale);

        play.Carry("Toothbrush", to: play.MouthOf(Girl), by: "Bristles");
        // Held still in the mouth, the brush opens it but uses up no paste; that takes the strokes
        // below.
        play.Run(2.2f);
        Assert.True(HasPaste() && play.FaceOf(Girl) == ExpressionType.Open);
        // Strokes go from 0.25 left of the mouth to 0.25 right of it and back. The cap of 90 ends
        // the loop if the paste does not run out, and the assertion after it then fails.
        for (var stroke = 0; stroke < 90 && HasPaste(); stroke++)
        {
            play.MoveTo(play.MouthOf(Girl).Position + Vec3.Right * (stroke % 2 * 0.5f - 0.25f), by: "Bristles");
        }

        Assert.False(HasPaste());
        play.RunUntil(() => play.FaceOf(Girl) == ExpressionType.Smile);
        play.MoveTo(At(34));
        play.Drop();

        play.Carry("PerfumeBottle", to: play.MouthOf(Girl), by: "Scent");
        play.RunUntil(() => play.FaceOf(Girl) == ExpressionType.Pleasure);
    }

    [Fact]
    public void The_toilet_takes_paper_or_a_sitter_under_an_open_lid_and_its_door_hides_them()
    {
        using var play = Arrive();
        bool IsOpen() => play.Find("Stall/Toilet").Get<Toilet>()!.IsOpen();
        // This tap shuts the lid, so the seat has to refuse her.
        play.Tap("Stall/Toilet");
        play.Drag(Girl, onto: "Toilet/Seat");
        Assert.False(IsOpen() || play.Find(Girl).IsInside("Stall"));
        play.Drag(Girl, onto: At(39.5f));
        play.LeaveAndComeBack();
        // A shut lid is drawn with a negative height, and must still be so after the return.
        Assert.True(play.Find("Toilet/Lid").LocalScale.Y < 0);

        play.Tap("Stall/Toilet");
        play.Carry("RollBasket", to: "Toilet/Bowl");
        play.Lift();
        play.RunUntil(() => play.Count("PaperRoll") == 0);
        play.Drag(Girl, onto: "Toilet/Seat");
        // A tap on the toilet while she sits there must neither shut the lid nor move her out.
        play.Tap(play.Find("Stall/Toilet").Position + new Vec3(-0.65f, -1.1f));
        Assert.True(IsOpen() && play.Find(Girl).IsInside("Stall"));
        Assert.Equal(1, play.Heard(CastleSounds.Floor3.ToiletFart));

        play.Tap("Stall/Door");
        play.Run(0.3f);
        // What is behind the door keeps its full size at first and goes to zero later, so it does
        // not vanish as soon as the door is tapped.
        Assert.Equal(Vec3.One, play.Find("Stall/Toilet").LocalScale);
        play.RunUntil(() => play.Find("Stall/Toilet").LocalScale == Vec3.Zero);
        play.LeaveAndComeBack();
        Assert.False(play.CanTouch(Girl));
        play.Tap("Stall/Door");
        play.Run(1);
        Assert.True(play.Find(Girl).WorldScale == Vec3.One);
        play.Drag(Girl, onto: At(39.5f));
        Assert.False(play.Find(Girl).IsInside("Stall"));
    }

    [Fact]
    public void Every_pull_of_the_chain_flushes_once_and_the_shut_chest_hides_its_things()
    {
        using var play = Arrive();
        var cord = play.Find("Stall/Cord");
        play.Press(cord);
        play.MoveTo(cord.Position + Vec3.Down * 2);
        play.Run(0.3f);
        // The finger went down by 2 but the cord stops at 1.12, which is the end of its travel.
        Assert.Equal(-1.12f, cord.LocalPosition.Y, 3);
        // Saved while the cord is still held down; letting go must still bring it back and flush
        // once.
        play.SaveNow();
        play.Lift();
        play.RunUntil(() => cord.LocalPosition == Vec3.Zero);
        Assert.Equal(1, play.Heard(CastleSounds.Floor3.ToiletFlush));
        // A mere tap counts as a whole pull, so the total goes from one to two.
        play.Tap(cord);
        Assert.Equal(2, play.Heard(CastleSounds.Floor3.ToiletFlush));

        var sponge = play.Here("Sponge");
        play.Drag(sponge, onto: "LinenChest/Contents");
        play.Tap("LinenChest");
        // The chest is left shut, so the sponge must be out of reach on return and come back when
        // the lid is opened.
        play.LeaveAndComeBack();
        Assert.False(play.CanTouch(sponge));
        play.Tap("LinenChest");
        play.Run(0.6f);
        Assert.True(play.Find(sponge).IsInside("LinenChest") && play.CanTouch(sponge));
    }
}
