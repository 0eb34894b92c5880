/*
 * Plays out dressing-up in a test world: things are put on the floor, dragged onto a person's
 * triggers, and checked through what the trigger holds, where things lie and how they look. Most
 * scenes start from WithGirl and read the result with WornOn, which asks the trigger itself. Many
 * go through LeaveAndComeBack or a restart halfway, so what is worn has to survive saving and
 * loading. After such a break the tests look nodes up again by path or name.
 */
namespace Marrowvale.Playthroughs.Things.Wardrobe;

public class WearingTests
{
    private const string RightHand = "Girl/RightArm3 1/HandTrigger";
    private const string LeftHand = "Girl/LeftArm3 1/HandTrigger";

    /// <summary>
    /// The place leaves out the girl's own name, which the test puts in front. The AnkleBells row
    /// uses the same kind of thing twice, so the test follows the two nodes and asks the trigger
    /// which one it holds.
    /// </summary>
    [Theory]
    [InlineData("KingsCrown", "TopHat", "HatTrigger")]
    [InlineData("Tiara", "PartyHat", "HatTrigger")]
    [InlineData("SunGlasses", "PartyMask", "FaceTrigger")]
    [InlineData("CurlyMoustache", "WhiteBeard", "MouthTrigger")]
    [InlineData("GoldMedal", "LuckyKey", "NeckTrigger")]
    [InlineData("AnkleBells", "AnkleBells", "LegTrigger")]
    [InlineData("WoodenSpoon", "HandLantern", "LeftArm3 1/HandTrigger")]
    [InlineData("StoryBook", "HeartCushion", "BodyTrigger")]
    public void A_second_thing_throws_the_first_off_and_is_still_worn_next_time(
        string first,
        string second,
        string place
    )
    {
        using var play = WithGirl();
        var old = play.Put(first, (3, -4));
        var worn = play.Put(second, (14, -4));
        var trigger = $"Girl/{place}";
        var id = worn.Name;

        play.Drag(old, onto: trigger);
        Assert.Equal(old, WornOn(play, trigger));
        Assert.Contains(CastleSounds.Snap, play.Sounds.Played);

        play.Run(1);
        play.Drag(worn, onto: trigger);
        // The thing thrown off must come to rest first, because the checks below read its resting
        // state and height.
        play.Settle(old);
        Assert.Equal(worn, WornOn(play, trigger));
        Assert.Equal(PlacementStates.IdleGround, old.State);
        Assert.Equal(play.Find("Girl").Foot.Y, old.Foot.Y, 0.15f);
        // A smaller Z is nearer the viewer, so the fallen thing must end up in front of the person
        // who wore it.
        Assert.True(old.Position.Z < play.Find("Girl").Position.Z, $"{first} lies behind its wearer.");

        play.Drag(old, onto: (3, -3));
        // The thing hangs below a parent that has an offset of its own. Both local positions are
        // kept, since a shift in either one would move the thing on its wearer.
        var onTrigger = worn.LocalPosition;
        var onWearer = worn.Parent!.LocalPosition;
        // The drags above have already played the snap. Clearing the list lets the later check
        // prove that loading puts the thing back on silently.
        play.Sounds.Played.Clear();
        play.LeaveAndComeBack();
        worn = WornOn(play, trigger)!;
        Assert.Equal(id, worn.Name);
        Assert.Equal(0, Vec3.Distance(onTrigger, worn.LocalPosition), 0.001f);
        Assert.Equal(0, Vec3.Distance(onWearer, worn.Parent!.LocalPosition), 0.001f);
        Assert.DoesNotContain(CastleSounds.Snap, play.Sounds.Played);

        // Pulled off again, the thing must leave the trigger empty and carry no scale away from
        // its wearer.
        play.Drag(worn, onto: (14, -3));
        Assert.Null(WornOn(play, trigger));
        Assert.Equal(Vec3.One, worn.LocalScale);
    }

    [Theory]
    [InlineData("TopHat")]
    [InlineData("JestersCap")]
    [InlineData("KnightsHelmet")]
    public void A_tall_hat_that_is_thrown_off_hides_little_of_its_wearer(string name)
    {
        const float Hip = 0.9f;
        using var play = WithGirl();
        var hat = play.Put(name, (3, -4));
        var cap = play.Put(Hats.SailorsCap, (14, -4));
        play.Drag(hat, onto: "Girl/HatTrigger");
        play.Drag(cap, onto: "Girl/HatTrigger");
        play.Settle(hat);
        // The foot plus the drawn height gives the top edge of the fallen hat. With the girl's
        // feet at -3.5 that edge may reach -2.6 at most; the lower end of the range is left open.
        Assert.InRange(
            hat.Foot.Y + hat.Get<ObjectBottom>()!.GetDrawnHeight(),
            float.MinValue,
            play.Find("Girl").Foot.Y + Hip
        );
    }

    [Fact]
    public void A_hat_that_lies_on_its_side_is_taken_by_its_tip()
    {
        using var play = WithGirl();
        var hat = play.Put(Hats.WizardsHat, (3, -4));
        play.Drag(hat, onto: (12, -3));
        play.Settle(hat);
        // The point is fixed in the hat's own space and turned into a world point only after the
        // hat has settled. For a hat lying on its side it is therefore beside the hat's origin and
        // not above it.
        play.Drag(hat.ToWorld(new Vec3(0, 1, 0)), onto: "Girl/HatTrigger");
        Assert.Equal(hat, WornOn(play, "Girl/HatTrigger"));
    }

    [Fact]
    public void A_balloon_hovers_where_it_is_let_go()
    {
        using var play = WithGirl();
        var balloon = play.Put(Handhelds.HeartBalloon, (3, -4));
        play.Drag(balloon, onto: "Girl/LeftArm3 1/H1/Hand", by: CharacterTriggerHand.Mark);
        Assert.Equal(balloon, WornOn(play, LeftHand));

        play.Drag(balloon, onto: (12, 1));
        play.LeaveAndComeBack();
        play.Run(1);
        // A height between 0.7 and 1.3 shows that the balloon stayed near where it was released
        // and did not sink to the floor, even after loading.
        Assert.Equal(1, play.Find("HeartBalloon").Middle.Y, 0.3f);
        Assert.True(play.CanTouch("HeartBalloon"));
    }

    [Fact]
    public void An_arm_reaches_for_a_thing_sinks_when_it_goes_and_holds_it_up_when_it_is_given()
    {
        using var play = WithGirl();
        var wand = play.Put(Handhelds.StarWand, (3, -4));

        // Carry keeps the wand under the finger until Drop, so the checks follow one unbroken
        // hold. The right arm goes to half weight near the hand, to zero when the wand moves off
        // and to full weight once it is given, while the left arm stays at zero.
        play.Carry(wand, to: play.Find(RightHand).Position + Vec3.Left * 0.2f);
        play.Run(1);
        Assert.Equal((0.5f, 0f), Arms(play));

        play.MoveTo((3, 0));
        play.Run(1);
        Assert.Equal((0f, 0f), Arms(play));

        play.MoveTo(RightHand);
        play.Drop();
        play.LeaveAndComeBack();
        play.Run(1);
        Assert.Equal((1f, 0f), Arms(play));
        Assert.True(play.Find(RightHand).Get<CharacterTriggerHand>()!.IsFlipped());
        // For an up direction of length one, 0.8 allows a lean of about 37 degrees.
        Assert.True(play.Find("StarWand").Up.Y > 0.8f);
    }

    [Theory]
    [InlineData("Ball", LeftHand)]
    [InlineData("GiantMug", LeftHand)]
    [InlineData("ScrubbingBrush", RightHand)]
    [InlineData("Starfish", RightHand)]
    [InlineData("FryingPan", RightHand)]
    [InlineData("Amphora", "Girl/BodyTrigger")]
    public void What_is_held_leaves_eyes_and_mouth_free(string toy, string place)
    {
        using var play = WithGirl();
        var held = play.Put(toy, (14, -4));
        // Mounting directly skips the drag, so only the pose in the hand or on the body is tested.
        play.Find(place).Get<CharacterTrigger>()!.FastMount(held.Get<Mount>()!);
        play.Run(1);
        var head = play.Find("Girl/Head 1");
        // The points are the mouth and the two eyes in the head's own space. Each goes through
        // world space into the space of every sprite below the held thing, so tilt and scale
        // count. A view without a sprite covers nothing.
        Assert.All(
            (Vec2[])[new(0, 0.26f), new(-0.24f, 0.54f), new(0.24f, 0.54f)],
            feature =>
                Assert.DoesNotContain(
                    held.GetAllBelow<SpriteView>(),
                    view => view.Sprite?.IsSolidAt(view.Node.ToLocal(head.ToWorld(feature)).XY) == true
                )
        );
    }

    [Theory]
    [InlineData("Toddler")]
    [InlineData("Knight")]
    [InlineData("Rocky")]
    public void A_ball_let_go_anywhere_on_a_person_is_taken_and_food_still_goes_into_the_mouth(string name)
    {
        using var play = Playtest.OnPractice();
        var person = play.Put(name, new Vec2(9, -4));
        var mouth = play.Find($"{name}/MouthTrigger").Position.XY;
        // The shares run from the feet towards the mouth. With feet at -4 and mouth at -2, a share
        // of 0.3 aims at -3.4 and 0.6 at -2.8. Each round brings a new ball, and the earlier ones
        // are not cleared away.
        foreach (var share in (float[])[0.3f, 0.6f, 1, 1.3f])
        {
            var ball = play.Put(Nursery.Ball, new Vec2(4, -4));
            play.Drag(ball, onto: new Vec2(mouth.X + 0.1f, Maths.Lerp(person.Foot.Y, mouth.Y, share)));
            Assert.True(ball.IsWithin(person), $"{name} missed it at {share} of the way up to the mouth.");
        }
        var apple = play.Put(Food.Apple, new Vec2(4, -4));
        play.Drag(apple, onto: mouth);
        // Nothing assigns to this variable again, so the wait can end only when the node itself
        // counts as null, which is how a destroyed, and so eaten, apple shows.
        play.RunUntil(() => apple == null);
    }

    [Theory]
    [InlineData(-0.95f, 1.4f)]
    [InlineData(0.95f, 1.6f)]
    public void A_hand_takes_what_is_let_go_right_beside_it(float aside, float above)
    {
        using var play = Playtest.OnPractice();
        var prince = play.Put("Prince", new Vec2(9, -4));
        var pot = play.Put("PlainTeapot", new Vec2(4, -4));
        // The target is a bare point beside the prince and not a trigger. The check accepts any
        // place below him, so it does not tell which hand took the pot.
        play.Drag(pot, onto: prince.Position.XY + new Vec2(aside, above));
        Assert.True(pot.IsWithin(prince));
    }

    [Fact]
    public void Hands_and_body_never_hold_at_once_and_a_disliked_thing_gets_a_frown()
    {
        using var play = WithGirl();
        var spoon = play.Put(Handhelds.WoodenSpoon, (3, -4));
        var book = play.Put(Handhelds.StoryBook, (14, -4));
        var body = play.Find("Girl/BodyTrigger").Get<CharacterTriggerBody>()!;
        // The book is made a disliked type, and its own emotion is set to a neutral one, so the
        // Mad face awaited below can only come from the dislike.
        body.m_TypesToAccept = [];
        body.m_TypesToReject = [BodyMountType.Simple];
        book.Get<Mount>()!.m_Emotion = ExpressionType.Neutral_NoSound;

        play.Drag(spoon, onto: RightHand);
        play.Drag(book, onto: body.Node);
        play.RunUntil(() => play.Find("Girl").Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Mad);
        // Disliked does not mean refused: the book is still held by the body, and taking it has
        // emptied the right hand.
        Assert.Equal((null, book), (WornOn(play, RightHand), body.GetMounted()?.Node));

        play.Drag(spoon, onto: LeftHand);
        Assert.Null(body.GetMounted());

        // The book's type is now in neither list, so the body does not take it and it ends on the
        // ground.
        body.m_TypesToReject = [];
        play.Settle(book);
        play.Drag(book, onto: body.Node);
        Assert.Equal(PlacementStates.IdleGround, book.State);
    }

    [Fact]
    public void A_helmet_knocks_glasses_off_and_keeps_them_off_until_it_goes()
    {
        using var play = WithGirl();
        play.Drag(play.Put(Trinkets.RoundGlasses, (3, -4)), onto: "Girl/FaceTrigger");
        play.Drag(play.Put(Hats.KnightsHelmet, (14, -4)), onto: "Girl/HatTrigger");
        play.Settle(play.Find("RoundGlasses"));
        play.LeaveAndComeBack();

        // The helmet has been saved and loaded by now, so this also shows that it still blocks the
        // face afterwards.
        play.Drag("RoundGlasses", onto: "Girl/FaceTrigger");
        Assert.Null(WornOn(play, "Girl/FaceTrigger"));

        play.Drag("KnightsHelmet", onto: (14, -3));
        // The same drag works once the helmet is gone, which ties the refusal above to the helmet
        // alone.
        play.Drag("RoundGlasses", onto: "Girl/FaceTrigger");
        Assert.NotNull(WornOn(play, "Girl/FaceTrigger"));
    }

    [Theory]
    [InlineData("TopHat")]
    [InlineData("KnightsHelmet")]
    [InlineData("RedFlag")]
    public void What_lay_on_its_side_stands_up_right_over_the_finger(string thing)
    {
        using var play = WithGirl();
        play.Grab(play.Put(thing, (4, -3.5f)));
        play.Run(0.5f);
        // The finger is given in screen units and the thing's middle in world units, so the finger
        // is converted before the distance is taken.
        var finger = Playtest.View.ScreenToWorldPoint(play.FingerPosition()).XY;
        Assert.InRange(Vec2.Distance(play.Find(thing).Middle, finger), 0, 0.8f);
    }

    [Theory]
    [InlineData(RightHand, LeftHand, -1)]
    [InlineData(LeftHand, RightHand, 1)]
    public void A_fire_bow_lights_the_spear_and_shoots_it_away(string bowHand, string spearHand, int direction)
    {
        using var play = WithGirl();
        var bow = play.Put(Handhelds.FireBow, (3, -4));
        var spear = play.Put(Handhelds.HuntersSpear, (14, -4));
        play.Drag(bow, onto: bowHand);
        play.Drag(spear, onto: spearHand);
        Assert.True(spear["Tip3"].IsActive && !spear["Tip1"].IsActive);

        play.RunUntil(() => spear.State == CharacterTriggerAnimationCenter.SpearFlyState);
        play.Run(0.5f);
        // Multiplying by the direction lets one comparison serve both rows. With the bow in the
        // right hand, a girl at 9 and a spear at 5 give (5 - 9) * -1 = 4, which is far enough.
        Assert.True((spear.Position.X - play.Find("Girl").Position.X) * direction > 3);
        Assert.Contains(MountainSounds.Floor3.ArrowRelease, play.Sounds.Played);

        play.LeaveAndComeBack();
        // A spear that was shot away is not brought back by loading, while the bow stays in its
        // hand.
        Assert.Equal(0, play.Count("HuntersSpear"));
        Assert.NotNull(WornOn(play, bowHand));
    }

    [Fact]
    public void A_save_while_one_hat_glides_on_and_another_falls_loses_and_doubles_nothing()
    {
        using var play = WithGirl();
        play.Drag(play.Put(Hats.Tiara, (3, -4)), onto: "Girl/HatTrigger");
        play.Carry(play.Put(Hats.PiratesHat, (14, -4)), to: "Girl/HatTrigger");
        play.Lift();
        play.Step(3);
        // This pins the moment of the save: the pirate's hat must still be gliding to the head, or
        // the test would prove nothing about a save in mid-move.
        Assert.Equal(PlacementStates.MountSnap, play.Find("PiratesHat").State);

        play.SaveNow();
        play.StartAgain(killed: true);

        // A count of 0 would mean a hat was lost and 2 that it was doubled. The gliding hat must
        // end on the head and the one it pushed off on the ground.
        Assert.Equal((1, 1), (play.Count("Tiara"), play.Count("PiratesHat")));
        Assert.Equal(play.Find("PiratesHat"), WornOn(play, "Girl/HatTrigger"));
        Assert.Equal(PlacementStates.IdleGround, play.Find("Tiara").State);
    }

    [Fact]
    public void What_is_worn_goes_into_the_tray_and_comes_out_with_its_wearer()
    {
        using var play = WithGirl();
        play.Drag(play.Put(Hats.StrawHat, (3, -4)), onto: "Girl/HatTrigger");
        play.Drag(play.Put(Handhelds.Sunflower, (14, -4)), onto: LeftHand);

        play.PutInTray("Girl");
        play.LeaveAndComeBack();
        play.Drag("Girl", onto: (9, 0));

        Assert.Equal(play.Find("StrawHat"), WornOn(play, "Girl/HatTrigger"));
        // The flower must be back at full size, with no scale left over from the tray.
        Assert.Equal(1, play.Find("Sunflower").WorldScale.Y, 0.01f);
        play.Drag("Sunflower", onto: (3, -3));
        Assert.Null(WornOn(play, LeftHand));
    }

    [Fact]
    public void People_start_in_their_own_hats_on_the_floor_and_in_the_tray()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(People.King, floor.Mark(6, -3.5f));
            // The cook starts bareheaded, so he can receive the king's crown below. The king and
            // the witch are given no hat here and must bring their own.
            floor.Put(People.Cook, floor.Mark(10, -3.5f)).WithHat(null);
            floor.Island.InTray(People.Witch);
        });
        play.Drag("Witch", onto: (14, 0));

        Assert.Equal(play.Find("WitchsHat"), WornOn(play, "Witch/HatTrigger"));
        Assert.Null(WornOn(play, "Cook/HatTrigger"));
        play.Drag("KingsCrown", onto: "Cook/HatTrigger");
        Assert.Equal(
            (null, play.Find("KingsCrown")),
            (WornOn(play, "King/HatTrigger"), WornOn(play, "Cook/HatTrigger"))
        );
    }

    /// <summary>
    /// The girl stands at 9, between the spots around 3 and 14 where the tests usually put things
    /// down, so nothing starts out touching her.
    /// </summary>
    internal static Playtest WithGirl() => Playtest.OnPractice(floor => floor.Put(People.Girl, floor.Mark(9, -3.5f)));

    /// <summary>
    /// Null means that the trigger is empty. A path that leads to no trigger throws instead, so a
    /// misspelt path cannot pass for an empty one.
    /// </summary>
    internal static Node? WornOn(Playtest play, string trigger) =>
        play.Find(trigger).Get<CharacterTrigger>()!.GetMounted()?.Node;

    /// <summary>
    /// Callers compare these weights exactly, so they must let the game run until the arms have
    /// stopped moving.
    /// </summary>
    private static (float Right, float Left) Arms(Playtest play)
    {
        var animator = play.Find("Girl").GetBelow<StateAnimator>()!;
        return (
            animator.GetLayerWeight((int)CharacterAnimatorLayer.RightArm),
            animator.GetLayerWeight((int)CharacterAnimatorLayer.LeftArm)
        );
    }
}
