/*
 * Plays the dining side of the kitchen: vessels that pour, the table, the brazier and platter, the
 * drawer and the mouse. Most checks go through fingers and time, but the box test builds its
 * holder in code and calls the snapping methods directly. Recurring questions are whether a holder
 * accepts a thing in its present state, and whether that state is kept over a reload.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Playthroughs.Islands.Castle.Kitchen.KitchenPlay;

namespace Marrowvale.Playthroughs.Islands.Castle.Kitchen;

public class DiningTests
{
    [Fact]
    public void Samovar_kettle_and_amphora_fill_cups()
    {
        using var play = Start();
        play.Tap("Samovar");
        play.Run(0.4f);
        Assert.Contains(CastleSounds.Floor2.SamovarasVocal1, play.Sounds.Played);
        play.LeaveAndComeBack();
        // The reload comes while the samovar is running, so its glass must go on filling. The
        // glass is looked up on each poll.
        play.RunUntil(() => play.The<LiquidContainer>("Samovar/Glass").GetLiquidFillRate() == LiquidContainer.Full);

        foreach (var (name, x) in new[] { ("Kettle", 10f), ("Amphora", 12.9f) })
        {
            var vessel = play.The<KettleLC>(name);
            var cup = play.Fetch(Vessels.Glass, x).Get<LiquidContainer>()!;
            // The vessel is held up and to the right of the cup, and goes on pouring only while it
            // stays there.
            play.Carry(name, to: cup.Node.Position.XY + new Vec2(0.7f, 0.8f));
            play.RunUntil(() => cup.GetLiquidFillRate() > 60);
            Assert.True(vessel.Particles.Emitting);
            // The two vessels differ in who owns the stream: the amphora's emitter hangs below the
            // cup while it pours, the kettle's does not.
            Assert.Equal(vessel is AmforaLC, vessel.Particles.Node.IsWithin(cup.Node));

            play.SaveNow();
            play.Lift();
            play.Run(0.5f);
            Assert.False(vessel.Particles.Emitting);
            // After the release the emitter must be back below its own vessel; left on the cup, it
            // would go wherever the cup goes.
            Assert.True(vessel.Particles.Node.IsWithin(vessel.Node));
        }
    }

    [Fact]
    public void What_is_put_on_the_table_stands_behind_whoever_sits_before_it()
    {
        using var play = Start();
        var table = play.Find("LongTable");
        var guest = play.Find("Netmender");
        var cup = play.Fetch(Vessels.Cup, 11);
        foreach (var height in (float[])[9.2f, 9.6f, 11])
        {
            play.Drag(cup, onto: new Vec2(guest.Position.X + 1.9f, height));
            play.Step();
            // Depth grows away from the viewer, so the cup must lie between the guest's seat and
            // the table at each of the three heights.
            Assert.InRange(cup.Position.Z, guest.Parent!.Position.Z, table.Position.Z);
        }
    }

    [Fact]
    public void Brazier_and_platter_each_take_one_kind_of_thing_at_a_time()
    {
        using var play = Start();
        var apple = play.Fetch(Food.Apple, 10);
        play.Drag(apple, onto: "Brazier/Grill");
        // The apple on the grill blocks the hob, so the kettle is refused until the apple is taken
        // off.
        Assert.False(play.The<KaitlenteAlways>("Brazier/Hob").CanSnap(play.The<Snapper>("Kettle")));
        play.Drag(apple, onto: Ground(10));
        play.Drag("Kettle", onto: "Brazier/Hob");
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor2.KettleWhistle));

        var platter = play.Fetch(Cookware.Platter, 7);
        var cup = play.Fetch(Vessels.Cup, 9);
        var pear = play.Fetch(Food.Pear, 11);
        play.Drag(cup, onto: platter);
        play.Drag(pear, onto: platter);
        // The first thing to arrive wins: the cup stays on the platter and the pear is turned
        // away.
        Assert.Equal((true, false), (cup.IsWithin(platter), pear.IsWithin(platter)));

        var food = platter.Get<PlateFoodSnapperHolder>()!;
        var box = new Node("Box").Add<PickNickBoxSnapperHolder>();
        // This box accepts platters by name, so the refusal below comes from the cup on the
        // platter and not from the kind of thing.
        box.m_ParameterObject = new DataSnapperHolder { m_SnapNames = ["Platter"] };
        Assert.False(box.CanSnapOnlyObjectTest(platter.Get<Snapper>()!));
        // Empties the platter by force. Box and pear then both become possible, which shows that
        // the cup alone stood in the way.
        food.GetAlternateSnapperHolder().ReleaseForced();
        Assert.True(box.CanSnapOnlyObjectTest(platter.Get<Snapper>()!) && food.CanSnap(pear.Get<Snapper>()!));
        platter.Get<Snapper>()!.OnSnappedSilent(box);
        // Once boxed, an empty platter no longer takes food; otherwise the rule about empty
        // platters could be got round from inside the box.
        Assert.False(food.CanSnap(pear.Get<Snapper>()!));
    }

    [Fact]
    public void The_drawer_keeps_its_things_out_of_reach_until_it_is_opened()
    {
        using var play = Start();
        Assert.False(play.CanTouch("Dresser/Cookie"));
        play.Tap("Dresser/Touch");
        play.LeaveAndComeBack();
        play.ScrollTo("Dresser");
        play.Run(0.2f);
        play.Drag("Dresser/Cookie", onto: Ground(7));
        // The plum is put in while the drawer is open, so closing must put new contents out of
        // reach as well as what was there from the start.
        play.Drag(play.Fetch(Food.Plum, 9), onto: "Dresser/Spot1");

        play.Tap(play.Find("Dresser/Drawer").Position + Vec3.Up * 0.2f);
        play.Run(0.5f);
        Assert.False(play.CanTouch("Dresser/Plum"));
        play.LeaveAndComeBack();
        // The closed state has to hold after a reload too, and not fall back to open.
        Assert.False(play.CanTouch("Dresser/Plum"));
        play.Tap("Dresser/Touch");
        play.Run(0.5f);
        Assert.True(play.CanTouch("Dresser/Plum"));
    }

    [Fact]
    public void The_mouse_eats_only_while_it_is_out_and_comes_and_goes_by_itself()
    {
        using var play = Start();
        var hole = play.The<MouseHole>("MouseHole");
        var cheese = play.Fetch(Food.Cheese, 7);
        play.Drag(cheese, onto: "MouseHole/Lips");
        // Cheese at a hole whose mouse is hiding must be left alone: the mouse stays in and the
        // food still exists.
        Assert.False(hole.m_PeakedOut || cheese == null);

        play.Drag(cheese!, onto: Ground(7));
        play.Tap("MouseHole");
        // The tap has brought the mouse out, and it stays for only a few seconds, so the cheese
        // follows at once.
        play.Carry(cheese!, to: "MouseHole/Lips");
        play.Run(0.3f);
        play.Lift();
        play.Run(0.6f);
        Assert.True(cheese == null);
        Assert.True(play.The<MouseEmotions>("MouseHole").m_Animation!.IsPlaying(MouseEmotions.LivelyClip));

        play.LeaveAndComeBack();
        // The reload makes the earlier reference stale, and the mouse starts hidden again.
        hole = play.The<MouseHole>("MouseHole");
        Assert.False(hole.m_PeakedOut);
        play.RunUntil(() => hole.m_PeakedOut, 14);
        // Without any tap the mouse appears within 14 seconds and must be back inside about four
        // seconds later.
        play.Run(4.1f);
        Assert.False(hole.m_PeakedOut);
    }
}
