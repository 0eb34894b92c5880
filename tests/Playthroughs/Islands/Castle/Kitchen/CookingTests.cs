/*
 * Plays the cooking side of the kitchen: fires, the big pot, the pan, the small pot, the tap and
 * the funnel. A typical test sets up a vessel, adds heat, food or liquid, lets time run and
 * compares levels, colours, sounds or the parent of a node. Expected colours are worked out in the
 * test as a halfway blend of the liquid's colour and the colour of what is added. Saves, reloads
 * and floor changes are placed in the middle of a process to show that it carries on.
 */
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Playthroughs.Islands.Castle.Kitchen.KitchenPlay;

namespace Marrowvale.Playthroughs.Islands.Castle.Kitchen;

public class CookingTests
{
    [Fact]
    public void Logs_raise_the_fire_under_the_pot_and_it_dies_down_even_after_a_visit_upstairs()
    {
        using var play = Start();
        var fire = play.The<BigPotFire>("PotFire");
        var pot = play.The<BigPotSnapperHolder>("BigPot");
        // One log brings the hearth to 1 further down, but three logs here must end at 2, so the
        // third may not raise the fire beyond that.
        for (var i = 0; i < 3; i++)
        {
            play.Drag("LogSpot/LogPile", onto: "PotFire/Reach");
        }
        play.Run(1);
        Assert.Equal((2, new Vec3(1.2f, 0.8f, 1.2f)), (fire.m_Intensity, fire.m_Flames.LocalScale));
        Assert.Equal((2, 8), (pot.m_Bubbles.Rate, pot.m_Steam.Rate));
        Assert.True(play.Sounds.IsAudible(CastleSounds.FireplaceBurn));
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor2.BoilingPot));

        play.SaveNow();
        play.JumpToFloor(2);
        play.JumpToFloor(1);
        play.ScrollTo("BigPot");
        // The burn-out time is a point on the game clock, so the remaining wait is the difference
        // plus a margin: at clock 42 with burn-out at 50 it runs 8.1 seconds. The floor change
        // must not have lost that deadline.
        play.Run(fire.m_BurnOutTime - Clock.Time + 0.1f);
        Assert.Equal(1, fire.m_Intensity);
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor2.BoilingPot));
        // The fire falls one level at a time: it was 1 just now and needs about ten more seconds
        // to reach 0, where steam and both sounds stop.
        play.Run(10.5f);
        Assert.Equal((0, 0), (fire.m_Intensity, pot.m_Steam.Rate));
        Assert.False(play.Sounds.IsAudible(CastleSounds.FireplaceBurn));
        Assert.False(play.Sounds.IsAudible(CastleSounds.Floor2.BoilingPot));

        foreach (var (pile, other) in new[] { ("LogSpot", "Hearth"), ("KindlingSpot", "OvenFire") })
        {
            play.Drag($"{pile}/LogPile", onto: $"{other}/Reach");
            play.Run(0.5f);
            Assert.Equal(1, play.The<FirePlace>(other).m_Intensity);
        }
    }

    [Fact]
    public void Food_is_taken_where_it_shows_in_its_basket_and_can_be_put_back()
    {
        using var play = Start();
        var basket = play.Find("VegetableSpot/Heap");
        // Grabbing at the place of one sample must yield the food drawn there, so the point
        // touched decides what comes out.
        play.Grab(basket["Sample3"].Position);
        var food = play.HeldBy()!;
        Assert.True(food.IsNamed(nameof(Food.Carrot)));
        play.MoveTo(Ground(23));
        play.Drop();
        play.Drag(food, onto: basket.Position.XY + Vec2.Up);
        Assert.True(food.IsWithin(basket));
        play.Drag(food, onto: Ground(23));
        Assert.False(food.IsWithin(basket));
    }

    [Fact]
    public void The_pot_watches_the_food_swallows_it_and_serves_soup_of_its_colour()
    {
        using var play = Start();
        var pot = play.The<BigPotSnapperHolder>("BigPot");
        var eyes = play.The<BigPotTracking>("BigPot");
        // Must be worked out before any food goes in, since the pot's own colour is half of the
        // blend and changes when food is swallowed.
        var expected = Rgba.Lerp(play.The<LiquidContainer>("BigPot").GetColor(), Rgba.Hex("#4a9e55"), 0.5f);
        play.Drag("Ladle", onto: "BigPot/Dip");
        Assert.True(play.Find("Ladle").IsInside("Dip"));
        play.Carry("VegetableSpot/Heap", to: "BigPot/Spot");
        var food = play.HeldBy()!;
        var toFood = BigPotTracking.GetRelativeAngle(eyes.m_RightEye.Position, food.Position);
        // Checked while the food is still held, because the eyes have nothing to follow once it is
        // swallowed.
        Assert.Equal(toFood, eyes.m_RightEye.LocalAngles.Z, 1f);
        play.Lift();
        play.Run(0.7f);
        // The pot consumes the food: the node is gone, not merely hidden.
        Assert.True(food == null);
        Assert.StartsWith("Crazy", pot.m_Animator.Current().Name);
        play.RunUntil(() => pot.m_Animator.Current().Name == BigPotTracking.Idle);

        var bowl = play.Fetch(Cookware.SoupBowl, 23);
        var id = bowl.Name;
        play.Carry(bowl, to: "BigPot/Under");
        // The bowl is held under the pot rather than dropped, and fills while the finger keeps it
        // there.
        play.RunUntil(() => bowl.Get<LiquidContainer>()!.GetLiquidFillRate() > 70);
        play.MoveTo(Ground(23));
        play.Drop();
        play.Drag(play.Fetch(Food.Carrot, 26.5f), onto: bowl);
        play.LeaveAndComeBack();

        var broth = play.Find("BigPot/Broth").Get<Drawable>()!.OwnMaterial.Colour;
        // The pot's broth and the soup in the bowl must both keep the blended colour through the
        // reload. Green alone is compared.
        Assert.Equal(expected.G, broth.G, 0.01f);
        Assert.Equal(expected.G, play.The<LiquidContainer>(id).GetColor().G, 0.02f);
        var carrot = play.Find($"{id}/Carrot").Get<Drawable>()!;
        Assert.True(carrot.Material!.Has(MaterialKeys.ClipRect));
        // Food lying in a bowl is drawn with clipping switched on, and taking it out must switch
        // it off again, or it would stay cut off on the ground.
        Assert.Equal(1, carrot.Material.GetNumber(MaterialKeys.UseClip));
        play.Drag(carrot.Node, onto: Ground(26.5f));
        Assert.Equal(0, carrot.Material.GetNumber(MaterialKeys.UseClip));
    }

    [Fact]
    public void The_pan_sizzles_while_the_stove_burns_and_tips_out_its_food_on_the_hook()
    {
        using var play = Start();
        play.Drag("FryingPan", onto: "Stove/LeftPlate");
        var sausage = play.Fetch(Food.Sausage, 27);
        play.Drag(sausage, onto: "FryingPan/Inside/Reach");
        // The sausage sits in the pan and the pan on the stove, so it counts as inside both.
        // Without a fire it must not sizzle yet.
        Assert.True(sausage.IsInside("FryingPan") && sausage.IsInside("Stove"));
        Assert.False(play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop));

        play.Drag("LogSpot/LogPile", onto: "Stove/Firebox");
        play.Run(4.5f);
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop));
        Assert.NotEmpty(play.Find("FryingPan/Vapour").Children);

        play.Drag("FryingPan", onto: "PanHooks/Spot3", by: "SHTransKabliukas");
        play.Run(1.5f);
        Assert.True(play.Find("FryingPan").IsInside("PanHooks"));
        // Hanging the pan up empties it: the same sausage now lies on the ground, and sound and
        // vapour end with it.
        Assert.Equal(PlacementStates.IdleGround, sausage.State);
        Assert.False(play.Sounds.IsAudible(CastleSounds.Floor2.BakingLoop));
        Assert.Empty(play.Find("FryingPan/Vapour").Children);

        play.LeaveAndComeBack();
        var pan = play.The<KeptuveSnapper>("FryingPan");
        // The pan's body for holding things is off while it hangs, also after a reload, and must
        // come back on once the pan is put down.
        Assert.False(pan.m_PhysicsBodySH.IsEnabled());
        play.Drag("FryingPan", onto: Ground(27));
        Assert.True(pan.m_PhysicsBodySH.IsEnabled());
    }

    [Fact]
    public void Food_is_fitted_into_the_small_pot_and_a_spice_tints_it()
    {
        using var play = Start();
        play.Drag("RedPot", onto: "Stove/LeftPlate");
        Assert.True(play.Find("RedPot").IsInside("LeftPlate"));
        play.Drag(play.Fetch(Food.Salmon, 27), onto: "RedPot/Reach");
        play.Drag(play.Fetch(Food.Tomato, 27), onto: "RedPot/Reach");
        // The count must be the same after the restart, so a pinch neither uses up the rack's
        // stock nor leaves an extra spice behind.
        var spices = play.Count("Paprika");
        play.Drag("SpiceRack/Paprika", onto: "RedPot/Pinch");
        play.SaveNow();
        play.StartAgain(killed: true);
        play.ScrollTo("RedPot");

        var pot = play.Find("RedPot");
        var soup = play.The<MiniPuodasSH>("RedPot");
        // Sorted before comparing, because the order in which the pot lists its food is not part
        // of the check.
        Assert.Equal(["Salmon", "Tomato"], play.Inside("RedPot").Order());
        Assert.Equal(spices, play.Count("Paprika"));
        // The blend starts from plain water although salmon and tomato are already in, so in this
        // pot only the spice colours the liquid.
        var tinted = Rgba.Lerp(Drinks.Water, Rgba.Hex("#ea5a4f"), 0.5f);
        Assert.Equal(tinted.R, pot.Get<LiquidContainer>()!.GetColor().R, 0.01f);
        Assert.All(
            soup.GetSnappedSnappers(),
            food =>
            {
                // Half the food's width in the world, scale included. Added to its distance from
                // the pot's middle it must stay within half the pot plus 0.05: in a pot 2 wide,
                // food 1 wide at scale 0.5 has a half of 0.25 and may sit up to 0.8 off centre.
                var half = food!.Get<ObjectBottom>()!.m_Width * food.Node.WorldScale.X / 2;
                Assert.InRange(
                    MathF.Abs(food.Node.Parent!.Position.X - pot.Position.X) + half,
                    0,
                    soup.m_Width / 2 + 0.05f
                );
            }
        );
    }

    [Fact]
    public void The_tap_fills_the_pail_the_funnel_passes_milk_on_and_basil_and_bin_take_the_rest()
    {
        using var play = Start();
        var pail = play.The<LiquidContainer>("KitchenPail");
        play.Tap("TapSpot/Tap");
        play.Carry("KitchenPail", to: "TapSpot/Under");
        play.RunUntil(() => pail.m_LiquidValue > 400);
        play.Drop();
        // The pail goes on filling after it is let go, so it must have settled under the tap.
        play.RunUntil(() => pail.m_LiquidValue > 1000);
        play.Carry("KitchenPail", to: "Basil/Soil");
        // Waits for exactly zero, so the milk measured below cannot be mistaken for leftover
        // water.
        play.RunUntil(() => pail.m_LiquidValue == 0);
        play.MoveTo(Ground(32.5f));
        play.Drop();

        play.Drag("Funnel", onto: "KitchenPail/Spot");
        Assert.True(play.Find("Funnel").IsInside("KitchenPail"));
        play.Carry(play.Fetch(Vessels.MilkGlass, 27), to: play.Find("Funnel/Opening").Position + Vec3.Up * 0.5f);
        // The glass is held over the funnel, not the pail, so liquid arriving in the empty pail
        // has passed through the funnel.
        play.RunUntil(() => pail.m_LiquidValue > 300);
        Assert.NotNull(play.The<ByPassLiquidContainer>("Funnel").GetSourece());
        play.MoveTo(Ground(27));
        play.Drop();

        var peel = play.Fetch(Food.Banana, 31.5f);
        play.Drag(peel, onto: "BinSpot/Reach");
        play.Run(0.5f);
        // The bin destroys what it takes, unlike the vessels above, which keep it.
        Assert.True(peel == null);
    }
}
