/*
 * Looks at people in everyday situations: newly built, dragged, idle, in the tray, near music and
 * enlarged. Three of the tests keep their checks in local functions and run them both before and
 * after LeaveAndComeBack, so a restored person has to behave like a new one. Those functions find
 * the person by name on each call, because a node from before the trip is not reused. Stagehand
 * turns the rig into readable poses, lean angles, eyes and mouths.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Things.Cast;

public class PeopleTests
{
    /// <summary>
    /// The registrator is keyed by name, so this answers for whoever is registered under that name;
    /// two people sharing one could not be told apart.
    /// </summary>
    private static bool IsInWorld(Node person) =>
        RegisterManager.Find<InGameCharactersRegistrator>()!.GetObjectByKey(person.Name) != null;

    [Fact]
    public void Everybody_starts_whole_and_every_clip_finds_its_bones()
    {
        using var play = Playtest.OnPractice();
        // The list is read from the catalog, so a new template is tested without being added here.
        // The check below keeps an empty folder from passing unnoticed.
        var names = Catalog.Paths<Template>("Templates/People").Select(Catalog.NameOf).ToList();
        Assert.NotEmpty(names);
        foreach (var name in names)
        {
            var person = play.Put(name, (8, -3.5));
            var face = person.Get<CharacterEmotions>()!;
            Assert.Equal(Heads.SkinOf(name), person.Get<CharacterScelet>()!.m_ArmLHand!.Get<SpriteView>()!.Tint);
            // A result of zero or less counts as an expression that this face cannot play, and the
            // message names both.
            Assert.All(
                Enum.GetValues<ExpressionType>(),
                type => Assert.True(face.Play(type, silent: true) > 0, $"{name} {type}")
            );
            Assert.Equal(5, person.Get<CharacterEyes>()!.FixEyes().Length);
            foreach (var player in person.GetAllBelow<MotionPlayer>())
            {
                // Clip paths are resolved from the player's own node, so a renamed or missing bone
                // shows up here.
                Assert.Empty(player.AllClips.SelectMany(clip => clip.PathsMissingFrom(player.Node)));
            }

            // Everyone is put on the same spot, so each person is removed at once, before the next
            // arrives.
            SceneObjectHelper.SafeDestroyObject(person, immediate: true);
        }
    }

    [Fact]
    public void A_dragged_person_laughs_trails_behind_the_finger_and_stands_again()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(People.Cook, floor.Mark(5, -3.5f)));
        Swing();
        play.LeaveAndComeBack();
        Swing();

        void Swing()
        {
            var cook = play.Find("Cook");
            play.Carry(cook, to: (5, 1));
            Assert.Equal("Laugh", Stagehand.MouthOf(cook));
            // Seven units in half a second is a speed of 14 to the right, and the body trails with
            // a negative lean. The way back mirrors the sign, and 0.6 seconds of rest let the
            // swing die down to within 3 degrees.
            play.FingerMove(play.OnScreen((12, 1)), seconds: 0.5f);
            Assert.InRange(Stagehand.LeanOf(cook), -45, -15);
            play.FingerMove(play.OnScreen((5, 1)), seconds: 0.6f);
            Assert.InRange(Stagehand.LeanOf(cook), 15, 45);
            play.Run(0.6f);
            Assert.InRange(Stagehand.LeanOf(cook), -3, 3);

            play.Drop();
            play.Run(2);
            Assert.Equal(PlacementStates.IdleGround, cook.State);
            Assert.StartsWith("Idle", Stagehand.PoseOf(cook));
            Assert.Equal("Content", Stagehand.MouthOf(cook));
            Assert.Equal(PracticeIsland.GroundTop, cook.Foot.Y, 0.1f);
        }
    }

    [Theory]
    [InlineData("Girl")]
    [InlineData("Giant")]
    public void People_blink_and_breathe(string name)
    {
        using var play = Playtest.OnPractice();
        play.Put(name, (8, -3.5));
        Watch();
        play.LeaveAndComeBack();
        Watch();

        void Watch()
        {
            var person = play.Find(name);
            var shut = 0;
            var chest = new List<float>();
            // Takes 130 samples 0.05 seconds apart, 6.5 seconds in all. At least one must catch
            // closed eyes, and at most 30, or 1.5 seconds, may.
            for (var i = 0; i < 130; i++)
            {
                play.Run(0.05f);
                shut += Stagehand.EyesOf(person) == "Closed" ? 1 : 0;
                // The position is local to the parent bone, so only breathing counts and not a
                // movement of the whole body.
                chest.Add(person[CharacterScelet.HipsPath + "/Spine1/Spine2"].LocalPosition.Y);
            }

            Assert.InRange(shut, 1, 30);
            Assert.InRange(chest.Max() - chest.Min(), 0.01f, 0.05f);
        }
    }

    [Theory]
    [InlineData("Queen")]
    [InlineData("Dwarf")]
    [InlineData("Giantess")]
    public void In_the_tray_a_person_is_a_still_picture_and_comes_out_alive(string name)
    {
        using var play = Playtest.OnPractice();
        play.Put(name, (8, -3.5));
        play.PutInTray(name);
        CheckStill();
        play.LeaveAndComeBack();
        play.OpenTray();
        CheckStill();

        play.Drag(name, onto: (12, 1));
        CheckAlive();
        play.LeaveAndComeBack();
        CheckAlive();

        void CheckStill()
        {
            play.Run(0.5f);
            var person = play.Find(name);
            var head = person[Character.HeadPath];
            // Measured in the person's own space, so a shift of the whole figure in the tray is
            // not mistaken for animation.
            var before = person.ToLocal(head.Position);
            play.Run(0.7f);
            Assert.Equal(PlacementStates.Selector, person.State);
            Assert.True(Vec3.Distance(before, person.ToLocal(head.Position)) < 1e-3f);
            Assert.Equal(
                ("Open", "Content", false),
                (Stagehand.EyesOf(person), Stagehand.MouthOf(person), IsInWorld(person))
            );
        }

        // The counterpart of CheckStill: full size, automatic eyes, a running animator, registered
        // in the world and touchable again.
        void CheckAlive()
        {
            play.Run(0.5f);
            var person = play.Find(name);
            Assert.Equal((PlacementStates.IdleGround, Vec3.One), (person.State, person.WorldScale));
            Assert.Equal(CharacterEyesState.Auto, person.Get<CharacterEyes>()!.State);
            Assert.True(person.GetBelow<StateAnimator>()!.Enabled && IsInWorld(person) && play.CanTouch(person));
        }
    }

    [Fact]
    public void People_near_a_band_dance_until_it_stops()
    {
        using var play = Playtest.OnPractice();
        // The lute is at x 3, so the jester is about one unit away and the king about twelve, out
        // of its reach.
        var near = play.Put(People.Jester, (4, -3.5));
        var far = play.Put(People.King, (15, -3.5));
        var lute = new MusicBandAudioClass(
            new Node("Lute") { Position = new(3, -3) },
            CastleSounds.Snap,
            InstrumentMusicType.MedievalOrchestra,
            0
        );
        lute.On();
        play.Run(0.5f);
        Assert.StartsWith("Dance", Stagehand.PoseOf(near));
        Assert.StartsWith("Idle", Stagehand.PoseOf(far));

        lute.Off();
        play.Run(0.5f);
        Assert.StartsWith("Idle", Stagehand.PoseOf(near));
    }

    [Fact]
    public void A_magic_size_stops_at_one_step_and_is_kept()
    {
        using var play = Playtest.OnPractice();
        var size = play.Put(People.Cook, (8, -3.5)).Get<BehaviourDecisionBase>()!.Get<MagicSizeDecisionType>()!;
        size.AddSizeEffect(1);
        // The second effect must change nothing: the scale stays at 1.25, the size of one step,
        // even after the trip.
        size.AddSizeEffect(1);
        play.LeaveAndComeBack();
        play.Run(0.3f);
        // The size sits on the "Scaler" child, not on the person's root node.
        Assert.Equal(1.25f, play.Find("Cook")["Scaler"].LocalScale.Y, 0.001f);
    }
}
