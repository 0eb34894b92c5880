/*
 * Works the keys that bring the wall's bats, pool, eyes, leg, dragon and line toys to life, then
 * plays with each. Tests use Tap where the half-finished change matters and Switch where they go
 * on to use the result. Between steps they save, reload or change floors, to check that a key's
 * state and that of its toy survive together. Nodes needed after a reload are mostly looked up
 * again.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Puzzles;

public class KeyTests
{
    [Fact]
    public void One_key_of_a_panel_is_lit_and_quick_presses_are_served_in_turn()
    {
        using var play = PuzzlePlay.Start();
        Assert.False(play.CanTouch("BatCave/Hole"));
        play.Tap("BatKey");
        play.Tap("PoolKey");
        var bats = play.Key("BatKey");
        var pool = play.Key("PoolKey");
        // m_LastOn already holds the new wish, off for the bats, while m_On stays true until they
        // have finished leaving. The glow follows the wish, so only the pool's key is lit.
        Assert.Equal((false, true, true), (bats.m_LastOn, bats.m_On, pool.m_On));
        Assert.Equal((false, true), (bats.m_Glow.Node.IsActive, pool.m_Glow.Node.IsActive));
        Assert.False(play.CanTouch("BigDuck"));
        // The pool waits its turn: the duck can be touched only once the bats are really off.
        play.RunUntil(() => !bats.m_On, 2.2f);
        Assert.True(play.CanTouch("BigDuck"));

        play.Switch("LegKey");
        // LegKey sits on another panel than PoolKey and leaves it on. It shares its panel with
        // BushKey, which the last test sees go off.
        Assert.True(pool.m_On);
        play.LeaveFloorAndReturn();
        Assert.True(play.Find("Fountain/Spray/Drops").IsActive);
        play.LeaveAndComeBack();
        Assert.True(play.Find("Fountain/Spray/Drops").IsActive && play.CanTouch("BigDuck"));
        Assert.True(play.Find("Dust").Get<ParticleEmitter>()!.Emitting);

        play.Tap("PoolKey");
        // 0.15 seconds stop the water in mid-fade, so the save and floor change below interrupt it
        // half done.
        play.Run(0.15f);
        Assert.InRange(
            play.Find("Fountain/Water/Level").Get<MeshView>()!.Material!.GetNumber(MaterialKeys.Alpha),
            0.1f,
            0.9f
        );
        play.SaveNow();
        play.LeaveFloorAndReturn();
        play.Run(1);
        // The interrupted switching-off must be completed, not frozen: key, duck, spray and water
        // all end up off.
        Assert.False(
            play.Key("PoolKey").m_On || play.CanTouch("BigDuck") || play.Find("Fountain/Spray/Drops").IsActive
        );
        Assert.Equal(0, play.Find("Fountain/Water/Level").Get<MeshView>()!.Material!.GetNumber(MaterialKeys.Alpha));
    }

    [Fact]
    public void Bats_keep_flying_and_can_be_startled_after_a_visit_and_a_floor_change()
    {
        using var play = PuzzlePlay.Start();
        play.Switch("BatKey");
        Assert.NotEmpty(play.Find("Flock").Get<ParticleEmitter>()!.Live.ToArray());
        play.LeaveAndComeBack();
        play.LeaveFloorAndReturn();
        var stragglers = play.Find("Stragglers").Get<ParticleEmitter>()!;
        play.RunUntil(() => stragglers.Live.Length > 0, 8.5f);
        // Waits until the stragglers that came by themselves are gone, so that the next ones can
        // be put down to the tap.
        play.RunUntil(() => stragglers.Live.Length == 0, 3);
        play.Tap("BatCave/Hole");
        play.RunUntil(() => stragglers.Live.Length > 0, 0.5f);
    }

    [Fact]
    public void The_eyes_come_out_watch_a_drag_and_spring_back_from_a_pull()
    {
        using var play = PuzzlePlay.Start();
        // Before the key is switched, a touch at the eye's place doesn't reach the eye.
        Assert.False(play.Answers("RightEye/Target", of: "RightEye"));
        play.Switch("EyeKey");
        Assert.True(play.Answers("RightEye/Target", of: "RightEye"));
        play.LeaveAndComeBack();
        play.Run(0.4f);
        var eye = play.Find("RightEye/Target");
        var centre = play.Find("RightEye/Centre").Position.XY;
        Assert.InRange(Vec2.Distance(eye.Position.XY, centre), 0, 0.2f);

        play.Carry("SpinningTop", centre + new Vec2(4, 0));
        play.Run(1);
        var pupil = play.Find("RightEye/Target/Mirror/Pupil");
        // The eye leans towards the toy dragged on its right. ToWorld(Up) less the position gives
        // the pupil's up direction, whose X above 0.8 means that it points mostly right.
        Assert.True(eye.Position.X > centre.X + 0.4f && pupil.ToWorld(Vec3.Up).X > pupil.Position.X + 0.8f);
        play.Drop();

        play.Run(0.5f);
        play.Press(eye.Position.XY);
        play.MoveTo(centre + new Vec2(2, 0));
        play.Run(0.4f);
        // The eye follows most of the two-unit pull, over 1.5 units from its centre.
        Assert.True(eye.Position.X > centre.X + 1.5f);
        // A second finger switches the eyes off while the first still holds one, and the eye must
        // go back to Start regardless of the hold.
        play.Tap("EyeKey", finger: 1);
        play.Run(1);
        Assert.InRange(Vec2.Distance(eye.Position.XY, play.Find("RightEye/Start").Position.XY), 0, 0.01f);
    }

    [Fact]
    public void A_long_pull_pops_the_key_off_the_leg_and_it_can_be_hung_back()
    {
        using var play = PuzzlePlay.Start();
        Assert.False(play.Answers("Toe", of: "LegNiche/Rope"));
        play.Switch("LegKey");
        Assert.True(play.Answers("Toe", of: "LegNiche/Rope"));
        var boot = play.Find("LegNiche").Subtree().Find(node => node.Name == "Handle")!.Position.XY + Vec2.Down * 0.4f;
        play.Press(boot);
        // A pull of 1.6 units leaves the key on the leg; going on to 2.6 pops it off.
        play.MoveTo(boot + Vec2.Down * 1.6f);
        play.Run(0.4f);
        Assert.True(play.Find("RiddleKey").IsInside("LegNiche"));
        play.MoveTo(boot + Vec2.Down * 2.6f);
        play.Run(0.3f);
        // The key passes straight into the finger that was pulling the leg, with no new press.
        Assert.Equal(play.Find("RiddleKey"), play.HeldBy());
        play.Drop();

        play.LeaveAndComeBack();
        play.Drag("RiddleKey", onto: "Toe");
        play.LeaveAndComeBack();
        Assert.Equal(play.Find("RiddleKey"), play.In("Toe"));
        // Once hung back it is part of the leg again and can't be picked up directly.
        Assert.False(play.CanTouch("RiddleKey"));
    }

    [Fact]
    public void The_leg_and_the_wall_dragon_move_at_a_tap_on_any_part_of_them()
    {
        using var play = PuzzlePlay.Start();
        play.Switch("LegKey");
        var stocking = play.Find("LegNiche/Rope").Position.XY;
        var foot = play.Find("Toe");
        // The resting place is noted before the tap, to measure the swing from.
        var rest = foot.Position.XY;
        play.Tap(stocking + Vec2.Down);
        play.RunUntil(() => Vec2.Distance(foot.Position.XY, rest) > 0.4f, 1);

        play.Switch("DragonKey");
        var head = play.Find("WallDragon/Head");
        var hole = play.Find("WallDragon").Position.XY;
        foreach (var place in (Vec2[])[head.Position.XY + Vec2.Up * 0.5f, hole + new Vec2(-1.9f, -0.4f), hole])
        {
            AssertNods(place);
        }

        // The mouth is emptied first, so that the taps around the snout and jaw reach the head and
        // not the treasure.
        play.Drag(play.In("Lips")!, onto: "Cheese");
        play.ScrollTo(head);
        // Its snout, jaw, a horn and an ear.
        foreach (var (x, y) in ((float, float)[])[(-0.9f, 0.85f), (-0.75f, 0.15f), (0.8f, 0.9f), (0.8f, 0.1f)])
        {
            // These points are relative to the head, so they are turned into world places afresh
            // as it moves.
            AssertNods(head.ToWorld(new(x, y)).XY);
        }

        void AssertNods(Vec2 place)
        {
            play.Tap(place);
            // A nod shows as the head being squashed below 0.95 of its height. The second
            // afterwards lets it recover, so that the next tap can't pass on an old nod.
            play.RunUntil(() => head.LocalScale.Y < 0.95f, 0.5f);
            play.Run(1);
        }
    }

    [Fact]
    public void The_wall_dragon_hands_out_its_hoard_once()
    {
        using var play = PuzzlePlay.Start();
        var first = play.In("Lips")!;
        Assert.True(first.Has<Diamond>());
        Assert.False(play.CanTouch(first));
        play.LeaveAndComeBack();
        // One treasure has been handed out, and the reload must not give out another.
        Assert.Equal(1, Hoard().GetIndex());

        play.Switch("DragonKey");
        var head = play.Find("WallDragon/Head");
        play.Press(head["Touch"].Position.XY);
        play.MoveTo(head.Position.XY + new Vec2(-1.5f, -2));
        play.Run(0.5f);
        Assert.True(head.Position.Y < 0.5f);
        // Saves while the head is pulled down under the finger, and only then lets go.
        play.SaveNow();
        play.Lift();
        play.Run(0.5f);
        play.Grab(play.In("Lips")!);
        play.RunUntil(
            () => play.Find("WallDragon").Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Wow,
            1
        );
        play.Drop();

        // The mouth is empty now. The next treasure appears when the dragon has gone in, even if a
        // floor change cuts that short.
        play.Tap("DragonKey");
        play.LeaveFloorAndReturn();
        play.Run(0.2f);
        Assert.StartsWith("Cupcake", play.In("Lips")!.Name);

        // Puts the index past the last treasure, as if all had been given. The cupcake already in
        // the mouth is still to be taken.
        Hoard().m_Index = Hoard().m_PossibleObjectsToCreate.Count;
        play.Run(1.5f);
        play.Switch("DragonKey");
        play.Drag(play.In("Lips")!, onto: "Cheese");
        // Switching off is when a refill would come; with the hoard used up the mouth must stay
        // empty, even after a reload.
        play.Switch("DragonKey");
        play.LeaveAndComeBack();
        Assert.Null(play.In("Lips"));

        // Fetched at each call, because the reloads above would leave a stored reference behind.
        WallDragonMouthObject Hoard() => play.Find("Lips").Get<WallDragonMouthObject>()!;
    }

    [Fact]
    public void Line_toys_shoot_out_under_a_finger_and_return()
    {
        using var play = PuzzlePlay.Start();
        var tongue = play.Find("Chameleon/Mouth/Goal");
        play.Tap("Chameleon");
        play.Press("Chameleon");
        play.Run(0.6f);
        Assert.NotEqual(Vec3.Zero, tongue.LocalPosition);
        play.Lift();
        // The tongue must come back to exactly zero, not merely near it.
        play.RunUntil(() => tongue.LocalPosition == Vec3.Zero, 0.5f);

        play.Tap("BushKey");
        Assert.True(play.Key("BushKey").m_On);
        play.Run(1);
        play.LeaveAndComeBack();
        play.Run(0.6f);
        var line = play.Find("Peeper").Get<LineFarIfEnabled>()!;
        var goal = play.Find("Peeper/Goal");
        play.Tap("Peeper/End");
        // The tap throws the line to its far end at once; the way back takes time and is awaited
        // below.
        Assert.Equal(line.m_FarPosition, goal.LocalPosition);
        play.Run(0.3f);
        play.RunUntil(() => goal.LocalPosition == line.m_NearPosition, 0.9f);
        play.Tap("LegKey");
        Assert.False(play.Key("BushKey").m_On);
    }
}
