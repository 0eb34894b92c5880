/*
 * Exercises the cottage's dressing room: costume rack, hat rack, laundry heap, hair dryer and bat
 * glasses. Each test starts from its own Arrive and works by finger. Many then call
 * LeaveAndComeBack, so the later assertions judge the restored state. Local functions look nodes
 * up again on each call where the state is read repeatedly, and WindOn is shared by the hat rack
 * tests.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Cottage.Housemaid;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Cottage;

public class DressingRoomTests
{
    [Fact]
    public void A_swipe_whirls_the_costumes_outwards_and_one_can_still_be_taken_and_hung_back()
    {
        using var play = Arrive();
        var rack = play.Find("ClothesRack").Get<ClothesHangRotator>()!;
        // The hanger with the smallest Z is the one in front. It is evaluated on each call, as the
        // answer changes when the rack turns.
        Node Nearest() => rack.m_Transforms.MinBy(hanger => hanger.Position.Z)!;
        var front = Nearest();
        play.Press(play.Near("ClothesRack", -1, 3.6f));
        var before = front.Position.X;
        // A short move of 0.3 to the right, checked almost at once, shows that the front hanger
        // goes along with the finger before the wide swipe follows.
        play.FingerMove(play.OnScreen(play.Near("ClothesRack", -0.7f, 3.6f)));
        play.Run(0.04f);
        Assert.True(front.Position.X > before);
        play.MoveTo(play.Near("ClothesRack", 3, 3.6f));
        // The hanger farthest to the right must lean outwards, but by less than a right angle.
        Assert.True(rack.m_Transforms.MaxBy(hanger => hanger.Position.X)!.LocalAngles.Z is > 0.5f and < 90);
        play.Lift();
        play.Interrupt();

        // Asked again, because the swipe may have brought another hanger to the front.
        var hanger = Nearest();
        var costume = hanger.GetBelow<Clothes>()!.Node;
        play.Drag(costume, onto: play.FloorBy("ClothesRack", -1.5f));
        Assert.False(costume.IsInside("ClothesRack"));
        play.Drag(costume, onto: play.Near("ClothesRack", 0, 2.4f));
        play.LeaveAndComeBack();
        Assert.Equal(4, play.Find("ClothesRack").GetAllBelow<Clothes>().Length);
    }

    [Fact]
    public void A_hat_is_out_of_reach_until_the_rack_has_wound_it_up()
    {
        using var play = Arrive();
        var ears = play.In("HatRack", "BunnyEars");
        var topHat = play.In("HatRack", "TopHat");
        Assert.True(play.CanTouch(topHat) && !play.CanTouch(ears));

        // Three steps to the right exchange the two: the ears come within reach and the top hat
        // leaves it.
        WindOn(play, "Right", "Right", "Right");
        play.Interrupt();
        Assert.True(play.CanTouch(ears) && !play.CanTouch(topHat));

        play.Drag(ears, onto: play.FloorBy("HatRack"));
        play.Drag(play.In("OldWizard", "WizardsHat"), onto: "HatRack/Wheel/Peg4/Spot");
        play.LeaveAndComeBack();
        // Both are free after the return: the ears lie on the floor, and the rack presents the top
        // hat again. The wizard's hat on peg 4 is out of reach.
        Assert.True(play.CanTouch(ears) && play.CanTouch(topHat));
        Assert.False(play.CanTouch(play.In("HatRack", "WizardsHat")));
    }

    [Fact]
    public void A_mere_tap_on_an_arrow_of_the_rack_brings_up_the_next_hat()
    {
        using var play = Arrive();
        var wheel = play.Find("HatRack/Wheel");
        WindOn(play, "Right", "Right", "Left");
        // Two steps right and one left leave a single step right. The wheel then stands at 300,
        // the same as -60 degrees, with 6 degrees allowed.
        Assert.Equal(300, wheel.LocalAngles.Z, 6f);

        // It has no end.
        play.Hold("HatRack/Front/LeftArrow", 3);
        play.Run(2);
        var before = wheel.LocalAngles.Z;
        WindOn(play, "Left");
        // The third argument is a tolerance: the wheel must have turned by more than 20 degrees,
        // even after the long hold.
        Assert.NotEqual(before, wheel.LocalAngles.Z, 20f);
    }

    [Fact]
    public void The_heap_keeps_its_bottom_row_full_and_folds_what_is_thrown_on_it()
    {
        using var play = Arrive();
        // Gives the number of things in the bottom row, then the number in the whole heap. Equal
        // numbers mean that nothing lies on top.
        HeapSnapperHolder Heap() => play.Find("LaundryHeap").Get<HeapSnapperHolder>()!;
        (int, int) BottomAndAll() =>
            (Heap().m_RootTransforms.Sum(spot => spot.Children.Count), Heap().GetSnappedCount());
        var sailor = play.In("LaundryHeap", "SailorsSuit");
        var apron = play.In("LaundryHeap", "CooksApron");

        play.Grab(sailor);
        play.Run(0.1f);
        // With the suit in the hand four things remain, and all of them lie in the bottom row, so
        // no gap is left there.
        Assert.Equal((4, 4), BottomAndAll());
        play.MoveTo(play.FloorBy("LaundryHeap", -3));
        play.Drop();
        play.Drag(apron, onto: play.FloorBy("LaundryHeap", 2.8f));
        Assert.Equal((3, 3), BottomAndAll());

        play.Carry(sailor, to: play.Near("LaundryHeap", 0, 1.2f));
        play.Lift();
        play.Interrupt();
        Assert.Equal((4, 4), BottomAndAll());
        play.Drag("BatGlasses", onto: play.Near("LaundryHeap", 0, 1.2f));
        play.LeaveAndComeBack();
        // The glasses are the fifth thing. The bottom row already holds four, so they count only
        // in the total.
        Assert.Equal((4, 5), BottomAndAll());
        Assert.True(play.Find(sailor)[Clothes.PackedName].IsActive && play.CanTouch(sailor));
    }

    [Fact]
    public void The_dryer_blows_hair_of_its_owner_s_colour_until_they_are_amazed()
    {
        using var play = Arrive();
        var dryer = play.Find("HairDryer").Get<HairDryer>()!;
        // Leaves out the root emitter, which blows whenever the dryer is held, so that only the
        // streams caused by hair are counted.
        ParticleEmitter[] Streams() =>
            [.. dryer.GetAllBelow<ParticleEmitter>().Where(it => it.Emitting && it != dryer.m_RootParticles)];

        play.Carry("HairDryer", to: play.Near("Redhead", 0, 5));
        Assert.True(dryer.m_RootParticles.Emitting && Streams() is []);
        play.MoveTo(play.Near("Redhead", 1, 2));
        play.Run(0.2f);
        Assert.Equal(Heads.HairOf("Redhead"), Assert.Single(Streams()).StartColourMax);

        // Strokes to and fro between 0.5 and 1.4 until the streams stop. The limit of 20 turns an
        // endless stream into a failed assertion instead of a hang.
        for (var stroke = 0; stroke < 20 && Streams() is not []; stroke++)
        {
            play.MoveTo(play.Near("Redhead", stroke % 2 == 0 ? 0.5f : 1.4f, 2));
        }
        Assert.Equal((0, ExpressionType.Wow), (Streams().Length, play.FaceOf("Redhead")));

        play.MoveTo(play.Near("Redhead", 0, 5));
        // Back at the hair before letting go, so the drop is tested where the streams had been
        // blowing.
        play.MoveTo(play.Near("Redhead", 1, 2));
        play.Drop();
        play.Interrupt();
        Assert.True(!dryer.m_RootParticles.Emitting && Streams() is []);
    }

    [Fact]
    public void The_bat_glasses_spread_their_wings_while_they_are_worn()
    {
        using var play = Arrive();
        // Looks at both shapes, since showing the two at once would be as wrong as showing
        // neither.
        bool Spread() => play.Find("BatGlasses")["Spread"].IsActive && !play.Find("BatGlasses")["Folded"].IsActive;
        Assert.False(Spread());
        play.Drag("BatGlasses", onto: play.Find("Redhead").GetBelow<CharacterFaceTrigger>()!.Node);
        play.LeaveAndComeBack();
        Assert.True(Spread());
        play.Drag("BatGlasses", onto: play.FloorBy("Redhead", -2));
        Assert.False(Spread());
    }

    private static void WindOn(Playtest play, params string[] arrows)
    {
        foreach (var arrow in arrows)
        {
            play.Tap($"HatRack/Front/{arrow}Arrow");
            // The pause lets one turn of the wheel play out before the next arrow is tapped.
            play.Run(1);
        }
    }
}
