/*
 * Plays the kitchen's food makers: the oven, the sandwich stack and the juice press. Tests start
 * through KitchenPlay, fetch food onto the ground, drag it to a machine and check what the holder
 * contains or which animation state it shows. Names are kept wherever a reload follows, because a
 * node found earlier may no longer be the one in the scene.
 */
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Playthroughs.Islands.Castle.Kitchen.KitchenPlay;

namespace Marrowvale.Playthroughs.Islands.Castle.Kitchen;

public class BakeryTests
{
    private const string Mouth = "BakeryOven/Reach";

    [Fact]
    public void The_oven_puts_out_its_tongue_and_bakes_whatever_interrupts_it()
    {
        using var play = Start();
        play.Tap("BakeryOven");
        Assert.False(play.CanTouch("BakeryOven"));
        // The tapped oven cannot be touched until its reaction has ended, so the test waits for
        // that before bringing food.
        play.RunUntil(() => play.CanTouch("BakeryOven"));

        // A second finger holds more food at the mouth, whose contact the bake ends.
        play.Carry(play.Fetch(Food.Corn, 39), to: Mouth, finger: 1);
        play.Carry(play.Fetch(Larder.RawChicken, 39), to: Mouth);
        play.Run(0.3f);
        Assert.Equal(KepyklaAnimator.TongueOut, Face(play));
        // Only the chicken is released at the mouth, so it is what gets baked. The corn is still
        // held by finger 1 and is carried off afterwards.
        play.Lift();
        play.MoveTo(Ground(39), finger: 1);
        play.Lift(finger: 1);
        play.Run(1.2f);
        Assert.Equal(KepyklaAnimator.Bake, Face(play));
        play.RunUntil(() => Face(play) == KepyklaAnimator.TongueOut);
        play.Drag("BakeryOven/RoastChicken", onto: Ground(40));
        Assert.Equal(KepyklaAnimator.TongueIn, Face(play));

        // Counted before a piece is taken from the tub. The same count after the restart shows
        // that the piece became the baked thing and did not also survive as dough.
        var dough = play.Count("Dough");
        play.Carry("DoughTub", to: Mouth);
        play.Lift();
        play.SaveNow();
        // The restart comes straight after the release, with no time for baking, so the save alone
        // must lead to one finished product in the oven.
        play.StartAgain(killed: true);
        var baked = Assert.Single(play.Inside("BakeryOven"));
        Assert.Contains(baked, new[] { "Bread", "Pretzel", "Cookie", "Cupcake" });
        Assert.Equal(dough, play.Count("Dough"));
        play.Drag($"BakeryOven/{baked}", onto: Ground(38.5f));

        play.Drag(play.Fetch(Food.Egg, 41.5f), onto: Mouth);
        // Leaving the floor interrupts the bake, yet the egg must be found fried and within reach
        // on return.
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        Assert.True(play.CanTouch("BakeryOven/FriedEgg"));
    }

    [Fact]
    public void Slices_stack_on_bread_only_and_the_sandwich_moves_as_one()
    {
        using var play = Start();
        var loose = play.Fetch(Larder.HamSlice, 39);
        play.Drag("CheesePile", onto: loose);
        // Ham on the ground is no base: a slice stacks only when the pile below it starts with
        // bread.
        Assert.Equal(0, loose.Get<SandwichSH>()!.GetSnappedCount());

        var bread = play.Find("BreadSlice");
        var id = bread.Name;
        var top = bread;
        foreach (var pile in new[] { "LettucePile", "HamPile", "CheesePile", "TomatoPile", "SlicedLoaf" })
        {
            play.Drag(pile, onto: top["Spot"]);
            // Moves on to the slice just added, so each slice hangs below the previous one. Single
            // fails at once if a slice did not stick.
            top = top["Spot"].Children.Single();
        }
        play.LeaveAndComeBack();

        bread = play.Find(id);
        var lid = play.Find($"{id}/TomatoSlice/BreadSlice");
        // Five slices lie on the bottom bread, six in all, and the distance expected is seven
        // slice depths.
        Assert.Equal(7 * SandwichSH.SliceDepth, bread.Get<DynamicPosition>()!.m_Distance, 1e-5f);
        play.ScrollTo(bread);
        play.Grab(lid.Position.XY + Vec2.Up * 0.15f);
        // The finger touches the lid, but the bottom bread is what gets held, so the stack moves
        // whole.
        Assert.Same(bread, play.HeldBy());
        play.MoveTo(Mouth);
        play.Drop();
        Assert.Empty(play.Inside("BakeryOven"));
        Assert.True(lid.IsWithin(bread));
    }

    [Fact]
    public void The_press_takes_fruit_only_after_its_first_and_fills_the_glass()
    {
        using var play = Start();
        var grapes = play.Fetch(Food.Grapes, 48.5f);
        var id = grapes.Name;
        play.Drag(grapes, onto: "JuicePress/Reach");
        play.Run(0.5f);
        // The variable is never reassigned, so it equals null only once the node itself is gone.
        // Here the press must have refused the grapes and left them alive.
        Assert.False(grapes == null);

        play.Tap("JuicePress");
        play.Run(1);
        play.LeaveAndComeBack();
        var glass = play.The<LiquidContainer>("JuicePress/Glass");
        // The glass is only part full, which leaves room for the grapes to change the colour
        // below.
        Assert.InRange(glass.m_LiquidValue, 200, 900);
        Assert.Equal(Drinks.OrangeJuice.R, glass.GetColor().R, 0.02f);
        Assert.False(play.Find("JuicePress/FirstFruit").IsActive);

        play.Drag(id, onto: "JuicePress/Reach");
        play.RunUntil(() => glass.GetLiquidFillRate() == LiquidContainer.Full);
        // Grapes add blue, so a full glass must be clearly bluer than pure orange juice; equal
        // blue would mean that the second fruit was ignored.
        Assert.True(glass.GetColor().B > Drinks.OrangeJuice.B + 0.05f);
        play.JumpToFloor(0);
        play.JumpToFloor(1);
        Assert.False(play.The<Sulciaspaude>("JuicePress").m_Particle.Emitting);
    }

    /// <summary>
    /// Reads the current animation state afresh on each call, which lets RunUntil poll it and keeps
    /// it valid after a restart.
    /// </summary>
    private static string Face(Playtest play) => play.The<StateAnimator>("BakeryOven").Current().Name;
}
