/*
 * Plays with the dragons of the roost one at a time: carrying and dropping them, holding the head
 * for fire, giving them riders, food and things to wear, brushing them, putting them in the tray
 * and turning one to stone. The tests act through the finger where they can and then read the
 * dragon's State, its mounts and its parts. Many check twice, before and after LeaveAndComeBack,
 * because a pose or a held thing must be saved as well as shown. Pickle, Cinder and Petal are
 * asked of the play each time they are needed, so that the checks after a return do not rest on
 * old nodes.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

public class DragonTests
{
    /// <summary>
    /// High above the ground: a dragon dropped here hovers, unless something makes it fall.
    /// </summary>
    private static readonly Vec2 OpenAir = new(8.5f, 11.5f);

    [Fact]
    public void A_dragon_hovers_where_it_is_let_go_and_stands_when_it_is_put_down()
    {
        using var play = RoostPlay.Start();
        // Taken before the dragon is touched, so that both the drop and the return are measured
        // against the undisturbed order.
        var depths = DepthOrder(play.Pickle);
        play.Bring(play.Pickle, new(13, 11.5f));
        play.Drop();
        play.Run(1);
        Assert.True(play.Pickle.FacesRight);
        Assert.Equal(depths, DepthOrder(play.Pickle));

        play.LeaveAndComeBack();
        // Hovering is a saved state: the dragon must not come back standing or turned round.
        Assert.Equal((ColorDragonBehaviourModel.IdleGroundFly, true), (play.Pickle.State, play.Pickle.FacesRight));
        Assert.Equal(depths, DepthOrder(play.Pickle));
        Assert.True(play.Pickle.GetBelow<ColorDragonWingAnimator>()!.Get<ClipPlayer>()!.IsPlaying("Fly"));

        // The finger lets go just above the ground, and the dragon must stand at once, with no
        // time run before the check.
        play.Bring(play.Pickle, new(8.5f, 7.9f));
        play.Drop();
        Assert.Equal(PlacementStates.IdleGround, play.Pickle.State);
        Assert.Contains(play.Pickle.Get<BehaviourModelBase>()!, ColorDragonLogic.Instance!.GetStanding());
    }

    [Fact]
    public void A_held_head_breathes_fire_and_follows_the_finger()
    {
        using var play = RoostPlay.Start();
        var dragon = play.Pickle;
        var head = play.Pickle.Part("Head");
        // Position and lip height are noted before the head is held: the head should follow the
        // finger while the body stays exactly where it stood.
        var stood = dragon.Position.XY;
        var level = dragon.Part("Lips").Position.Y;
        play.HoldHead(dragon);
        play.MoveTo(head.Position.XY + new Vec2(-0.4f, 1.6f));
        play.Run(1);
        Assert.True(dragon.Part("Lips").Position.Y > level + 0.8f);
        Assert.True(play.Sounds.IsAudible(MountainSounds.Floor2.DragonFire));
        Assert.Equal(stood, dragon.Position.XY);
        // Zero means that no expression started: a laugh may not break into the fire.
        Assert.Equal(0, dragon.Get<CharacterEmotions>()!.PlayExpression(ExpressionType.Laugh));

        play.MoveTo(head.Position.XY + new Vec2(2.5f, 0.3f));
        play.Run(1);
        Assert.True(dragon.Part("Lips").Position.X > head.Position.X);

        // The finger is still down, so it is the save that must end the fire, its sound and the
        // gauge.
        play.SaveNow();
        play.Run(1);
        Assert.False(dragon.Fire.m_FireEnabled || play.Sounds.IsAudible(MountainSounds.Floor2.DragonFire));
        Assert.Equal(0, RoostPlay.GaugesShown);
    }

    [Fact]
    public void A_rider_makes_it_fly_even_out_of_its_bed()
    {
        using var play = RoostPlay.Start();
        play.Drag("Granny", onto: play.Petal.Part("SHTransSit")["Reach"].Position.XY);
        play.Run(1.5f);
        // The rider's weight on a sleeping dragon frees the bed and opens its eyes.
        Assert.Equal(0, play.Find("NestBed").Get<SnapperHolder>()!.GetSnappedCount());
        Assert.Equal(CharacterEyesState.Auto, play.Petal.Get<CharacterEyes>()!.State);

        play.LeaveAndComeBack();
        Assert.True(play.Find("Granny").IsWithin(play.Petal));
        Assert.Equal(ColorDragonBehaviourModel.IdleGroundFly, play.Petal.State);
        play.Drag("Granny", onto: new Vec2(27, 7.6f));
        // Taking the rider off must also withdraw the decision that kept the dragon flying.
        Assert.False(play.Petal.Get<BehaviourModelBase>()!.IsDecided<SnapedFlyDecisionType>());
    }

    [Fact]
    public void It_eats_and_keeps_what_it_wears_and_holds()
    {
        using var play = RoostPlay.Start();
        play.Pickle.Get<FlipObjectDragger>()!.SetFlip(true);
        play.Drag("KeeperHelmet", onto: play.Pickle.Part("HatTrigger").Position.XY);
        // What it does not eat goes from its face to its paws.
        play.Drag(play.Put("DragonDoll", new Vec2(11, 7.5f)), onto: play.Pickle.Part("Lips").Position.XY);
        var apple = play.Put(Food.Apple, new Vec2(10.5f, 7.5f));
        play.Drag(apple, onto: play.Pickle.Part("Lips").Position.XY);
        // The apple goes to the same spot as the doll did, but it is eaten, which shows as the
        // node comparing equal to null.
        play.RunUntil(() => apple == null);
        play.Bring(play.Cinder, new Vec2(28, 9));
        play.Lift();
        play.Settle(play.Cinder);
        var pear = play.Put(Food.Pear, new Vec2(26, 7.5f));
        play.Drag(pear, onto: play.Cinder.Part("HandsMount").Position.XY + Vec2.Down * 0.3f);
        play.SaveNow();
        // The same check runs before and after the return, so a failure tells whether the save
        // itself or the loading lost something.
        AssertAllInPlace();
        play.LeaveAndComeBack();
        AssertAllInPlace();
        // Pickle has to be brought back into view before the finger can reach its helmet, as the
        // last steps were played far to the right with Cinder.
        play.ScrollTo(play.Pickle);
        play.Drag("KeeperHelmet", onto: new Vec2(12, 7.6f));
        Assert.Null(play.Pickle.GetBelow<HatTrigger>()!.GetMounted());

        void AssertAllInPlace()
        {
            Assert.Same(play.Pickle.Part("HatTrigger"), play.Find("KeeperHelmet").Parent);
            Assert.True(play.Pickle.GetBelow<ColorDragonHandsMount>()!.GetMounted()!.Node.IsNamed("DragonDoll"));
            // The pear has to hang directly on the paws, so the whole path of its parent is
            // compared.
            Assert.Equal(play.Cinder.Part("Paws").Path, play.Cinder.GetBelow<FoodParameters>()!.Node.Parent!.Path);
        }
    }

    [Fact]
    public void Its_paws_take_what_is_let_go_where_its_wings_grow()
    {
        using var play = RoostPlay.Start();
        // Not every chili need be within reach, so the first that can be touched is taken.
        var ripe = play.FindAll("FireChili").First(chili => play.CanTouch(chili));
        // The target lies up by the wings and not at the paws, yet the paws' mount must claim the
        // chili.
        play.Drag(ripe, onto: play.Pickle.Position.XY + new Vec2(1, 2.4f));
        Assert.True(play.Pickle.GetBelow<ColorDragonHandsMount>()!.GetMounted()!.Node.IsNamed("FireChili"));
    }

    [Fact]
    public void Its_rider_takes_what_is_let_go_beside_the_front_hand()
    {
        using var play = RoostPlay.Start();
        play.Drag("Granny", onto: play.Pickle.Part("SHTransSit").Position.XY);
        play.Run(3);
        foreach (var toy in (Func<Toy>[])[Nursery.Teddy, Handhelds.RoyalSceptre])
        {
            var present = play.Put(toy, play.Pickle.Position.XY + new Vec2(4, 0.5f));
            // The hand is looked up for each toy, just before the drag, because the rider sits on
            // a dragon that does not keep still.
            var hand = play.Find("Granny/RightHandPlace").Position.XY;
            play.Drag(present, onto: hand + Vec2.Left * 0.25f);
            Assert.True(present.IsInside("Granny"));
            // Pulling the toy out again empties the hand for the next one.
            play.Drag(present, onto: play.Pickle.Position.XY + new Vec2(4, 0.5f));
        }
    }

    [Fact]
    public void A_brush_takes_off_flakes_of_its_own_colour()
    {
        using var play = RoostPlay.Start();
        // The brush is carried and not let go, since the flakes must come while it strokes.
        play.Carry(play.FindAll("Brush").Single(brush => brush.IsActive), to: play.Cinder.Belly);
        play.MoveTo(play.Cinder.Belly + Vec2.Right * 0.3f);
        var flakes = play.Cinder.Part("Hair").Get<ParticleEmitter>()!;
        Assert.True(flakes.Live.Length > 0);
        // The flakes take Cinder's own red and not a fixed colour of the brush.
        Assert.Equal(DragonHouseManager.Instance.m_DragonColor[(int)DragonHue.Red], flakes.StartColourMin);
    }

    [Fact]
    public void The_small_things_of_the_roost_answer_and_remember()
    {
        using var play = RoostPlay.Start();
        play.Tap("PeepingEgg");
        play.Tap("LeftTorch");
        play.Hold("SteamVent", 0.5f);
        play.Seat(play.Pickle, "GoldBed");
        play.LeaveAndComeBack();
        // Both taps must outlast the return: the egg comes back on and the torch off.
        Assert.Equal((true, false), (IsOn("PeepingEgg"), IsOn("LeftTorch")));
        // A dragon in a bed is asleep, and it must still be so after the return, eyes shut and
        // with its sleep particles running.
        Assert.Equal(CharacterEyesState.Closed, play.Pickle.Get<CharacterEyes>()!.State);
        Assert.True(play.Pickle.Part("CharacterZzz").Get<ParticleEmitter>()!.Emitting);

        bool IsOn(string prop) => play.Find(prop).Get<ClickAnd2StateAnimation>()!.m_On;
    }

    [Fact]
    public void It_sails_to_another_island_with_its_fuel()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        // The horns make this dragon differ from Petal, so the search by look on the other island
        // cannot mistake the two.
        var look = DragonLook.Petal with { Horns = "Unicorn" };
        var dragon = play.Put(ColorDragons.ColorDragon, new Vec2(13, -4));
        dragon.Get<ColorDragonCharacter>()!.ApplyState(look.Record());
        dragon.Fire.SetFireIndex((int)Fuel.Frost, setNotAdd: true, 20);
        play.Bring(dragon, play.Find("Mooring").Position.XY + Vec2.Up * 2.6f);
        play.Drop();

        play.Visit(Worlds.WitchHouse);
        // The kind of fuel is compared, not the amount left.
        Assert.Equal((int)Fuel.Frost, play.Dragon(look).Fire.GetFireIndex());
    }

    [Fact]
    public void In_the_tray_it_faces_left_and_keeps_still()
    {
        using var play = RoostPlay.Start();
        // Turning the dragon first makes sure that the tray is what makes it face left.
        play.Pickle.Get<FlipObjectDragger>()!.SetFlip(true);
        play.PutInTray(play.Pickle);
        play.LeaveAndComeBack();
        play.OpenTray();
        play.Run(0.5f);
        Assert.False(play.Pickle.FacesRight);
        // Keeping still means that each clip player is disabled, not merely paused; taking the
        // dragon out must enable them all again.
        Assert.All(play.Pickle.GetAllBelow<ClipPlayer>(), player => Assert.False(player.Enabled));

        play.Drag(play.Pickle, onto: new Vec2(14, 13));
        Assert.Equal(ColorDragonBehaviourModel.IdleGroundFly, play.Pickle.State);
        Assert.All(play.Pickle.GetAllBelow<ClipPlayer>(), player => Assert.True(player.Enabled));
    }

    [Fact]
    public void A_statue_drops_out_of_the_air_and_answers_no_call()
    {
        using var play = RoostPlay.Start();
        play.Bring(play.Pickle, OpenAir);
        play.Drop();
        // Stone overrides hovering, so the dragon falls from where it was let go.
        play.Pickle.Get<BehaviourModelBase>()!.Decide<StonedDecisionType>(true);
        play.Settle(play.Pickle);
        play.Tap("DragonDrum");
        // Cinder is the control: it takes off, so the drum did call, and only the statue stayed.
        Assert.Equal(
            (PlacementStates.IdleGround, ColorDragonBehaviourModel.AutoFly),
            (play.Pickle.State, play.Cinder.State)
        );
    }

    [Theory]
    [InlineData(typeof(ColorDragonForcedGravityPlacementModel))]
    [InlineData(typeof(ColorDragonPostDragPlacementModel))]
    public void The_spare_falls_end_on_the_ground(Type model)
    {
        using var play = RoostPlay.Start();
        play.Bring(play.Pickle, OpenAir);
        play.Drop();
        var behaviour = play.Pickle.Get<BehaviourModelBase>()!;
        // The model is registered under its type's name and then created by that name, so the two
        // calls must keep this order.
        behaviour.Add(model.Name, model);
        behaviour.CreatePlacementModel(model.Name);
        play.RunUntil(() => play.Pickle.State == PlacementStates.IdleGround);
        // The state alone could be reached in mid-air; the height of the feet shows that the
        // dragon really came down from 11.5.
        Assert.True(play.Pickle.Foot.Y < 9.6f);
    }

    /// <summary>
    /// Lists the dragon's drawn parts by depth, relative to the dragon itself, so that its own
    /// position and parent do not matter. Depths are rounded to three decimals: 0.12341 and 0.12339
    /// both become 0.123, and OrderBy, being stable, then leaves them in the order of the tree.
    /// Without the rounding, float noise could swap them.
    /// </summary>
    private static string[] DepthOrder(Node dragon) =>
        [
            .. dragon
                .Part("Parts")
                .GetAllBelow<Drawable>()
                .Where(view => view is MeshView || view.Name is "Teeth" or "Cheek")
                .OrderBy(view => MathF.Round(view.Node.Position.Z - dragon.Position.Z, 3))
                .Select(view => view.Node.Path[dragon.Path.Length..]),
        ];
}
