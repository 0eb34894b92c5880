/*
 * Plays the music hall: instruments handed to people, the music box, stage acts, the snake and the
 * stage itself. Give drags a thing onto a person and makes sure that it arrived; Band then lists
 * what the shared MusicBandLogic is playing, and PoseOf tells what a person is doing. The tests
 * compare these with the audible sounds, before and after reloads and floor changes. Most run on
 * the castle's floor 1, while two use another island or the practice scene.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Playthroughs.Things.Cast;
using static Marrowvale.Game.Scene.CastleSounds.Floor2;

namespace Marrowvale.Playthroughs.Islands.Castle;

public class MusicHallTests
{
    private static readonly Spot DanceFloor = (25, 8);

    [Fact]
    public void Two_minstrels_play_in_step_and_bystanders_dance_until_the_music_stops()
    {
        using var play = InTheHall();
        // Taken before the lute is handed over, because its body then leaves the instrument and
        // hangs from the player's chest.
        var body = play.Find("Lute/Body");
        Give(play, "Lute", "Redhead");
        Assert.Equal(BodyPlaces.Chest, body.Parent!.Get<DepartMarker>()!.Name);
        play.Run(1);
        play.SaveNow();
        // The body's resting place inside the viol, noted before anyone plays it, so that the end
        // of the test can tell whether the body returned.
        var home = play.Find("Viol/Body").LocalPosition;
        Give(play, "Viol", "Prince");
        Assert.True(play.Find("Prince/RightHandPlace/Stick").IsActive);
        AssertBandPlays();

        play.JumpToFloor(0);
        // Leaving the floor must empty the band, and coming back must form it again with both
        // players in step.
        Assert.Empty(Band());
        play.JumpToFloor(1);
        play.LookAt(25);
        AssertBandPlays();

        play.LeaveAndComeBack();
        play.LookAt(25);
        AssertBandPlays();

        play.Drag("Viol", onto: DanceFloor);
        // The music ends in two ways at once: the viol is pulled from its player, and the lute
        // loses hers to the tray.
        play.PutInTray("Redhead");
        play.Run(1);
        var viol = play.Find("Viol");
        Assert.Empty(Band());
        Assert.False(play.Sounds.IsAudible(Liutna1) || play.Sounds.IsAudible(Viola));
        Assert.False(viol["Stick"].IsActive);
        // The viol has to be whole again: the hand's stick is hidden and the body is back within
        // 0.02 of its old place.
        Assert.Equal(0, Vec3.Distance(home, viol["Body"].LocalPosition), 0.02f);
        Assert.DoesNotContain("Dance", PoseOf(play, "Jester"));

        // Run after joining, after a floor change and after a reload, so it also catches things
        // that pile up, such as a second emitter on the lute.
        void AssertBandPlays()
        {
            play.Run(0.6f);
            Assert.Equal([Poses.PlayLute, Poses.PlayViol], (string[])[PoseOf(play, "Redhead"), PoseOf(play, "Prince")]);
            Assert.True(play.Sounds.IsAudible(Liutna1) && play.Sounds.IsAudible(Viola));
            // Both tracks must be at the same moment, within 0.02 seconds, although the viol
            // joined later.
            Assert.Equal(Band()[0].GetTime(), Band()[1].GetTime(), 0.02f);
            Assert.StartsWith("Dance", PoseOf(play, "Jester"));
            // Not every bystander dances: the jester does, but the king must stay out of it.
            Assert.False(RegisterManager.Find<MusicBandLogic>()!.IsDancing(play.Find("King").Get<CharacterBase>()!));
            Assert.Single(play.Find("Lute").GetAllBelow<ParticleEmitter>());
        }
    }

    [Fact]
    public void The_music_box_offers_its_instruments_one_at_a_time()
    {
        using var play = InTheHall();
        Assert.Empty(Offered());
        play.Tap("MusicBox");
        Assert.True(play.Sounds.IsAudible("MusicBox_Tune"));
        play.SaveNow();
        Assert.Equal(["Recorder"], Offered());

        play.Drag("Recorder", onto: DanceFloor);
        Assert.Equal(["Bagpipes"], Offered());
        play.Drag("Lute", onto: "MusicBox/Contents/Reach");
        // An instrument put into the open box is offered straight away, ahead of the bagpipes,
        // which wait until it is taken out again.
        Assert.Equal(["Lute"], Offered());

        play.Tap("MusicBox");
        Assert.Empty(Offered());
        play.LeaveAndComeBack();
        Assert.Empty(Offered());
        play.Tap("MusicBox");
        // Closing and reloading keep the box's place in its contents, so reopening shows the lute
        // and not the first instrument.
        Assert.Equal(["Lute"], Offered());
        Assert.Equal(1, play.Find("Lute").WorldScale.X, 0.01f);
        play.Drag("Lute", onto: DanceFloor);
        Assert.Equal(["Bagpipes"], Offered());
        Give(play, "Bagpipes", "Redhead");
        Assert.True(play.Sounds.IsAudible(Dudmaisis));

        string[] Offered()
        {
            // Gives the box time to finish its change, since an instrument still growing or
            // shrinking would be counted wrongly.
            play.Run(0.7f);
            var inside = play.Find("MusicBox").GetAllBelow<InstrumentAM>().Select(instrument => instrument.Node);
            return
            [
                .. inside
                    .Where(node => node.WorldScale.X > 0 || play.CanTouch(node))
                    .Select(node => RegistratorNamesAndIds.TruncateId(node.Name)),
            ];
        }
    }

    [Fact]
    public void Stilts_balls_and_fire_each_make_a_performer_who_goes_on_next_time()
    {
        using var play = InTheHall();
        (string Prop, string Who, string Pose)[] acts =
        [
            ("Stilts", "Jester", CharacterAnimations.Stilts),
            ("JugglingBalls", "Redhead", CharacterAnimations.Juggling),
            ("FireStick", "Prince", CharacterAnimations.Fakir),
        ];
        // All three acts are under way before the reload, and each performer must take up the
        // right pose again without being given the prop anew.
        Array.ForEach(acts, act => Give(play, act.Prop, act.Who));
        play.LeaveAndComeBack();
        play.LookAt(25);
        play.Run(0.6f);
        Assert.All(acts, act => Assert.Equal(act.Pose, PoseOf(play, act.Who)));
        Assert.Equal("Juggle", play.Find("JugglingBalls").Get<StateAnimator>()!.Current(0).Name);

        var flame = Emitter("Flame");
        var plume = Emitter("Plume");
        // The flame burns all the time, while the plume comes only now and then, together with its
        // blowing sound.
        Assert.True(flame.Emitting && !plume.Emitting);
        play.RunUntil(() => plume.Emitting);
        Assert.Contains(BlowFlames, play.Sounds.Played);

        play.Drag("FireStick", onto: (24, 7.5));
        // Checked without running any time, so both emitters must stop as soon as the stick is
        // taken.
        Assert.False(flame.Emitting || plume.Emitting);
        play.Drag("Stilts", onto: DanceFloor);
        play.Drag("JugglingBalls", onto: (26, 7.5));
        play.Run(0.6f);
        Assert.All(acts, act => Assert.NotEqual(act.Pose, PoseOf(play, act.Who)));

        // The emitters are searched for below the prince, so this works only while he holds the
        // stick. The references found stay usable after he loses it.
        ParticleEmitter Emitter(string name) => play.Find($"Prince/{name}").Get<ParticleEmitter>()!;
    }

    [Fact]
    public void The_snake_rises_to_the_fife_and_watches_its_player()
    {
        using var play = InTheHall();
        // Calls the fife's play method while nobody holds it, which must do nothing.
        play.Find("SnakeFife").Get<SnakeFifeAM>()!.InvokeGame();
        Assert.DoesNotContain(CobraFlute, play.Sounds.Played);

        Give(play, "SnakeFife", "Jester");
        play.LeaveAndComeBack();
        play.LookAt(29);
        play.Run(1);
        var snake = play.Find("SnakeBasket/Snake");
        var pupil = play.Find("SnakeBasket/Eye1/Pupil");
        Assert.True(play.Sounds.IsAudible(CobraFlute) && snake["Neck"].IsActive);
        // A scale of -1 mirrors the snake. The flip and the shifted pupil must agree, both turned
        // left towards the player.
        Assert.Equal(-1, snake.LocalScale.X);
        Assert.True(pupil.Position.X < pupil.Parent!.Position.X);

        play.Drag("SnakeBasket", onto: DanceFloor);
        // Moving the basket to the other side of the player turns snake and pupil round.
        Assert.Equal(1, snake.LocalScale.X);
        Assert.True(pupil.Position.X > pupil.Parent.Position.X);

        play.Drag("SnakeFife", onto: (23, 7.5));
        // The snake sinks over some time, so its neck is polled rather than checked at once.
        play.RunUntil(() => !snake["Neck"].IsActive);
        Assert.False(play.Sounds.IsAudible(CobraFlute));
    }

    [Fact]
    public void The_cord_brings_night_to_the_stage_and_the_trampoline_bounces_the_jester()
    {
        using var play = InTheHall();
        play.Tap("StageCord");
        play.Run(0.2f);
        play.SaveNow();
        Assert.Contains(RovidavSounds.BellRing, play.Sounds.Played);
        play.Drag("Jester", onto: "Trampoline/Spot", by: Rig.SeatMark);
        play.RunUntil(() => play.Sounds.Played.Contains(MountainSounds.Floor3.Trampoline1));

        play.LeaveAndComeBack();
        // Night and the jester's place on the trampoline are both stored; a second pull of the
        // cord then brings the day back.
        Assert.True(play.Find("Backcloth/Moon").IsActive);
        Assert.True(play.Find("Jester").IsInside("Trampoline"));
        play.Tap("StageCord");
        play.RunUntil(() => !play.Find("Backcloth/Moon").IsActive);
    }

    [Fact]
    public void Each_kind_of_band_takes_up_its_own_tune_where_it_stopped()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);
        Give(play, "StarGuitar", "Boy");
        play.Run(5);
        // Kept after the guitar leaves the band, because its stopped time is the mark from which
        // the bongos should continue.
        var guitar = Band()[0];
        play.Drag(play.Put("ShepherdsFife", play.Find("Bongos").Position + Vec3.Down * 0.4f), onto: "Boy/BodyTrigger");
        // The fife belongs to another kind of band, so it replaces the guitar and starts its own
        // tune near 0 instead of at five seconds.
        Assert.InRange(Assert.Single(Band()).GetTime(), 0, 1);

        Give(play, "Bongos", "Boy");
        // The bongos share the guitar's tune and take it up where it stopped: with the guitar
        // halted at 5.5, they may stand between 5.5 and 7 by now.
        Assert.InRange(Assert.Single(Band()).GetTime() - guitar.GetTime(), 0, 1.5f);
        Assert.True(guitar.GetTime() > 5 && play.Sounds.IsAudible(RockBand.LoopBongos));
    }

    [Fact]
    public void A_body_without_a_place_for_one_part_holds_the_instrument_in_silence()
    {
        using var play = Playtest.OnPractice();
        var girl = play.Put(People.Girl, (9, -3.5));
        // The viol puts its stick in the right hand, so removing that place leaves one of its
        // parts without a home.
        play.Find("Girl/RightHandPlace").DestroyNow();
        play.Put("Viol", (4, -4));

        var viol = Give(play, "Viol", "Girl");
        // No part may be handed out when one of them has no place: the body stays on the viol, the
        // girl merely holds it, and no band forms.
        Assert.Equal(viol, viol["Body"].Parent);
        Assert.Equal(CharacterAnimations.Hold, Stagehand.PoseOf(girl));
        Assert.Empty(Band());
    }

    private static Playtest InTheHall() => Playtest.OnIsland(Worlds.Oakhollow, floor: 1);

    private static MusicBandAudioClass[] Band() => RegisterManager.Find<MusicBandLogic>()!.GetObjectsArrayCopy();

    private static string PoseOf(Playtest play, string person) => Stagehand.PoseOf(play.Find(person));

    private static Node Give(Playtest play, string thing, string person)
    {
        play.Drag(thing, onto: $"{person}/BodyTrigger");
        play.Run(0.5f);
        // Stops a test at the handover if the thing landed elsewhere and says where it went. The
        // half second before it counts towards the times that callers measure.
        Assert.True(play.Find(thing).IsInside(person), $"{thing} went to {play.Find(thing).Path}");
        return play.Find(thing);
    }
}
