/*
 * Exercises the cottage's hall: fireplace, doors, lamp, cushion, small toys, instruments and
 * stands. Most tests start from Arrive, act by finger and go through LeaveAndComeBack, so that
 * what they check has to survive a reload. Local functions such as Fire, Lamp and Drumming look
 * their nodes up on each call, which keeps them valid after such a return. The size test differs:
 * it uses a practice floor and asks the snapper holder directly.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Cottage.Housemaid;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Cottage;

public class HallTests
{
    [Fact]
    public void The_fire_rises_with_each_log_and_sinks_a_level_every_ten_seconds_even_in_the_next_run()
    {
        using var play = Arrive();
        Fireplace Fire() => play.Find("Hearth").Get<Fireplace>()!;
        play.Drag("YarnBall", onto: play.Near("Hearth", 0, 0.6f));
        // Yarn is no fuel: the fire has no state until a log arrives.
        Assert.Null(Fire().GetState());

        var logs = play.Count("FireLog");
        // The first log takes the fire straight to level 2, the second to 3, and the third changes
        // nothing because 3 is the top.
        foreach (var level in (int[])[2, 3, 3])
        {
            play.Drag("LogBasket", onto: play.Near("Hearth", 0, 0.6f));
            Assert.Equal(level, Fire().m_FireLevel);
        }
        play.Interrupt();
        play.LeaveAndComeBack();
        // The number of logs is back at what it was before the three were burnt, while the level
        // and the main fire are kept.
        Assert.Equal((3, logs, true), (Fire().m_FireLevel, play.Count("FireLog"), Fire().m_MainFire.Emitting));

        // Starts again from a saved level 3. Each run of 10.2 goes just past one ten-second step:
        // 3 to 2, then 2 to 1, where the main fire is already out.
        Fire().ApplyState(new FirePlaceMicroSaveData { Level = 3, TimeStamp = 5000 });
        play.Run(10.2f);
        Assert.Equal(2, Fire().m_FireLevel);
        play.Run(10.2f);
        Assert.Equal((1, false), (Fire().m_FireLevel, Fire().m_MainFire.Emitting));
    }

    [Theory]
    [InlineData("Cubby", "Cupcake", -1.4f)]
    [InlineData("Cupboard", "MintFlask", -1.65f)]
    public void A_door_keeps_what_is_behind_it_until_it_has_swung_open(string prop, string toy, float ajar)
    {
        using var play = Arrive();
        var leaf = play.Near(prop, -0.6f, 1);
        // Once open, the door no longer covers the point that was tapped to open it. Closing it
        // takes a tap at its swung edge, whose offset differs between the two props.
        var edge = play.Near(prop, ajar, 1);
        // Things of the same name may lie elsewhere, so only one inside this prop counts.
        bool Reachable() => play.FindAll(toy).Exists(node => node.IsInside(prop) && play.CanTouch(node));
        Assert.False(Reachable());

        play.Tap(leaf);
        play.Interrupt();
        play.Run(0.7f);
        Assert.True(Reachable());
        play.LeaveAndComeBack();
        Assert.True(Reachable());

        play.Tap(edge);
        play.Run(0.8f);
        play.LeaveAndComeBack();
        Assert.False(Reachable());
    }

    [Fact]
    public void The_lamp_shines_in_the_colour_of_its_diamond_and_goes_out_without_one_or_in_the_tray()
    {
        using var play = Arrive();
        LampSH Lamp() => play.Find("DiamondLamp").Get<LampSH>()!;
        // Reads the target of the flicker rather than its current brightness, so no fading has to
        // be waited for.
        bool Shines() => Lamp().m_LightFlickering.m_FTarget > 0;
        Assert.True(Shines());

        play.Drag(play.In("DiamondLamp", "CutDiamond"), onto: play.FloorBy("Cupboard"));
        play.LeaveAndComeBack();
        Assert.False(Shines() || Lamp().m_ZigZags!.IsEnabled());

        play.Drag("GemBowl", onto: "DiamondLamp/Spot");
        play.Interrupt();
        play.LeaveAndComeBack();
        play.Run(0.5f);
        // The colour is taken from the diamond that actually arrived, so the test does not depend
        // on which one the bowl gives.
        var colour = play.Find("DiamondLamp").GetBelow<Diamond>()!.GetColor();
        Assert.Equal(MultiDiamondMeshExporter.Instance!.GetColor(colour), Lamp().m_Color);
        Assert.True(Shines() && Lamp().m_ZigZags!.IsEnabled());

        play.PutInTray("DiamondLamp");
        Assert.False(Shines());
    }

    [Fact]
    public void The_cat_settles_on_the_cushion_until_it_is_taken_off()
    {
        using var play = Arrive();
        play.Drag("GingerCat", onto: "Cushion/Spot");
        // The cat must still be on the cushion after a reload, not merely right after the drop.
        play.LeaveAndComeBack();
        Assert.True(play.Find("GingerCat").IsInside("Cushion"));
        play.Drag("GingerCat", onto: play.FloorBy("Cupboard"));
        Assert.False(play.Find("GingerCat").IsInside("Cushion"));
    }

    [Fact]
    public void The_yarn_unrolls_in_the_hand_the_mouse_runs_where_it_lands_and_the_toad_pulls_faces()
    {
        using var play = Arrive();
        var yarn = play.Find("YarnBall")["Yarn"];
        Assert.False(yarn.IsActive);
        play.Carry("YarnBall", to: play.Near("Hearth", -2, 3));
        play.Run(1.5f);
        // The last of the yarn hangs roughly two units below its start, which shows that it has
        // unrolled.
        Assert.InRange(yarn.Position.Y - yarn["Atom5"].Position.Y, 1.6f, 2.3f);
        play.Lift();
        play.Interrupt();
        play.Run(0.5f);
        Assert.False(yarn.IsActive);

        var mouse = play.Find("ClockworkMouse");
        play.Drag(mouse, onto: play.FloorBy("Cupboard"));
        play.Run(0.3f);
        // Only the body runs, away from its own node, so its local X leaves zero and must be back
        // there after the longer run below.
        Assert.True(mouse["Body"].LocalPosition.X < -0.3f);
        play.Interrupt();
        play.Run(2);
        Assert.Equal(0, mouse["Body"].LocalPosition.X, 0.01);

        play.Press("ToadPortrait");
        // The face depends on the finger: Wow while it presses, Laugh shortly after it lifts.
        Assert.Equal(ExpressionType.Wow, play.FaceOf("ToadPortrait"));
        play.Lift();
        play.Run(0.4f);
        Assert.Equal(ExpressionType.Laugh, play.FaceOf("ToadPortrait"));
    }

    [Fact]
    public void The_drummer_takes_the_sticks_plays_on_after_a_visit_elsewhere_and_leaves_them_behind()
    {
        using var play = Arrive();
        // Both signs are needed: the drum clip playing and the beam of light being on.
        bool Drumming() => play.Find("Drums").Get<ClipPlayer>()!.IsAnyPlaying && play.Find("Drums")["Beam"].IsActive;
        play.Drag("OldWizard", onto: "Drums/Spot1");
        play.Interrupt();
        Assert.True(Drumming());
        play.LeaveAndComeBack();
        // Waiting for the cymbal shows that the playing really goes on after the return, not just
        // that the beam is lit.
        play.RunUntil(() => play.Find("Drums/Kit/Cymbal").Get<ClipPlayer>()!.IsAnyPlaying);
        Assert.True(Drumming() && play.Find("LeftStick").IsInside("OldWizard"));

        // The wizard still occupies this spot, and the baby must not end up in the drums.
        play.Drag("BatBaby", onto: "Drums/Spot1");
        Assert.False(play.Find("BatBaby").IsInside("Drums"));

        play.Drag("OldWizard", onto: "Organ/Spot1");
        // Moving to the organ must end the drumming and also take the stick from the wizard's
        // hand.
        Assert.False(Drumming() || play.Find("LeftStick").IsInside("OldWizard"));
        Assert.True(play.Find("Organ")["Beam"].IsActive && !play.Find("Organ")["Frog"].IsActive);
    }

    [Theory]
    [InlineData("OldWizard", -1, 1)]
    [InlineData("OldWizard", 1, 2)]
    [InlineData("Giant", 0, 3)]
    public void A_player_gets_the_spot_for_their_size(string who, int spell, int spot)
    {
        using var play = Playtest.OnPractice(floor => floor.Put(who, at: floor.Mark(8, -3.5f)));
        var player = play.Find(who);
        player.Get<BehaviourDecisionBase>()!.Get<MagicSizeDecisionType>()!.AddSizeEffect(spell);
        // A bare node is enough, since only the index chosen for the player's size is asked for
        // and nobody is seated.
        var stand = new Node("Stand");
        stand.SetActive(false);

        Assert.Equal(spot, stand.Add<SceneinstrumentSnapperHolder>().GetFreeSpotIndex(player.Get<Snapper>()));
    }

    [Fact]
    public void The_glove_closes_around_the_microphone_and_the_hook_keeps_the_umbrella_from_other_hands()
    {
        using var play = Arrive();
        bool Fist() => play.Find("MicStand")["Fist"].IsActive && !play.Find("MicStand")["Open"].IsActive;
        // The umbrella can be held as long as at least one of its mount bodies is enabled; hanging
        // on the hook must switch them all off.
        bool Holdable() =>
            play.Find("BatUmbrella")
                .GetAllBelow<PhysicsBody>()
                .Any(body => body.m_BodyType == PhysicsBodyType.Mount && body.IsEnabled());
        Assert.True(Fist() && !Holdable());

        play.Drag("MoonMicrophone", onto: play.FloorBy("MicStand", 1));
        play.Drag("BatUmbrella", onto: play.FloorBy("UmbrellaHook"));
        Assert.True(!Fist() && Holdable());

        // Hung up again after both were taken away, to show that the glove and the hook return to
        // their first state.
        play.Drag("BatUmbrella", onto: "UmbrellaHook/Spot", by: Household.Loop);
        play.Drag("MoonMicrophone", onto: "MicStand/Spot");
        play.Interrupt();
        Assert.True(Fist() && !Holdable());
    }
}
