/*
 * Plays with the giant worm, the jellies it spits and the jelly monster in its bush. The worm can
 * be pulled and springs back, a tap makes it spit the next kind of jelly, and the monster's glow
 * depends on where it is. The tests catch these movements halfway, through a save or a change of
 * floor, and check that nothing is left stretched, doubled or lost.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Forest.Rambler;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Forest;

public class WormAndJellyTests
{
    private const string Worm = "GiantWorm";
    private const string Monster = "JellyMonster";

    [Fact]
    public void The_worm_stretches_by_the_root_of_the_pull_and_springs_back_also_through_a_save()
    {
        using var play = Arrive();
        var head = play.Find(Worm);
        var rest = play.Find("WormHole/Rest").Position.XY;
        var home = play.Find("WormHole").Position.XY;

        play.Grab(Worm);
        play.MoveTo(home + new Vec2(3.2f, 2.4f));
        play.Run(0.6f);
        // The pull of (3.2, 2.4) is 4 long. The root of 4 is 2, and with a base length of 1 the
        // head stands 3 from the hole.
        Assert.Equal(1 + 2, Vec2.Distance(home, head.Position.XY), 0.1);
        play.Lift();
        play.RunUntil(() => head.State == PlacementStates.IdleGround);
        Assert.Equal(0, Vec2.Distance(rest, head.Position.XY), 0.05);

        play.Grab(Worm);
        play.MoveTo(home + new Vec2(5, -1));
        Assert.True(head.Position.Y > home.Y, "The box keeps it out of the ground.");
        // The floor changes while the finger still holds the worm, and the finger is lifted only
        // afterwards.
        play.StepAway();
        play.Lift();
        Assert.True(play.CanTouch(Worm));
        // The margin is wider than the 0.05 above because the head is not given time to settle.
        Assert.Equal(0, Vec2.Distance(rest, head.Position.XY), 0.45);
    }

    [Fact]
    public void The_worm_spits_one_jelly_at_a_time_and_none_that_is_half_out_is_saved()
    {
        using var play = Arrive();
        play.Tap(Worm);
        play.Tap(Worm);
        Assert.Equal((1, 0), (play.Count("CherryJelly"), play.Count("OrangeJelly")));
        var jelly = play.Find("CherryJelly");
        var skin = play.Find("WormHole/Curve");
        // A larger Z lies further back, so each part of the new jelly must still be hidden behind
        // the worm's skin.
        Assert.True(jelly.Subtree().TrueForAll(part => part.Position.Z > skin.Position.Z));
        // Waiting for the flight first makes sure that the next wait sees the landing and not an
        // earlier state.
        play.RunUntil(() => jelly.State == JellyBehaviourModel.PostDragInertion);
        play.RunUntil(() => jelly.State == PlacementStates.IdleGround);
        Assert.InRange(jelly.Position.X - play.Find(Worm).Position.X, 1.2f, 3.6f);
        Assert.Equal(Vec3.One, jelly.LocalScale);

        play.Tap(Worm);
        // Catches the orange jelly half out. It is not kept, yet its turn is spent, so the next
        // tap brings the blueberry one and the counts end at 1, 0 and 1.
        play.StepAway();
        play.Tap(Worm);
        play.RunUntil(() => play.Find("BlueberryJelly").State == JellyBehaviourModel.PostDragInertion);
        play.LeaveAndComeBack();
        Assert.Equal((1, 0, 1), (play.Count("CherryJelly"), play.Count("OrangeJelly"), play.Count("BlueberryJelly")));

        var spine = play.Find("CherryJelly").GetBelow<JellyVerletSystem>()!;
        play.Run(2.1f);
        // Two seconds after the return the jelly must be quite still, so the wobble measured next
        // comes from carrying it to the mouth.
        Assert.Equal(0, spine.m_Amplitude);
        play.Carry("CherryJelly", to: play.Find("Prince").GetBelow<MouthEater>()!.Node);
        Assert.True(spine.m_Amplitude > 0.5f);
        play.Lift();
        play.RunUntil(() => play.Count("CherryJelly") == 0);
    }

    [Fact]
    public void The_monster_glows_in_its_bush_and_in_the_hand_and_wobbles_again_after_the_tray()
    {
        using var play = Arrive();
        (bool, float) Glow() =>
            (
                play.Find($"{Monster}/Glow").Get<ParticleEmitter>()!.Emitting,
                play.Find($"{Monster}/Glow").Get<ParticleEmitter>()!.Rate
            );
        // The rate is 0.5 in the bush and 2 in the hand. On the ground only the flag is compared,
        // as nothing is emitted.
        Assert.Equal((true, 0.5f), Glow());
        Assert.False(play.CanTouch(Monster));

        play.Tap("HiddenBush3");
        play.Run(0.6f);
        play.Carry(Monster, to: play.By("HiddenBush3", 4, 2));
        Assert.Equal((true, 2), Glow());
        play.Drop();
        Assert.False(Glow().Item1);

        var face = play.Find(Monster).Get<CharacterEmotions>()!;
        face.PlayExpression(ExpressionType.Mad);
        Assert.Equal((true, false), (play.Shows($"{Monster}/CrossBrows"), play.Shows($"{Monster}/Brows")));
        // The cross brows replace the usual ones for a while, and these must come back without
        // another call.
        play.RunUntil(() => play.Shows($"{Monster}/Brows"));

        play.PutInTray(Monster);
        play.LeaveAndComeBack();
        // Brings the bush into view before the tray is opened, so the monster can be dropped
        // beside it.
        play.LookAt(play.Find("HiddenBush3").Position.X);
        play.OpenTray();
        play.Drag(Monster, onto: play.By("HiddenBush3", 4, 2));
        // The wobble has to start again after the monster was stored in the tray and the island
        // was left.
        Assert.True(play.Find(Monster).GetBelow<JellyVerletSystem>()!.m_Amplitude > 0);
        play.Drag(Monster, onto: "HiddenBush3/Reach");
        play.StepAway();
        Assert.Equal((true, 0.5f), Glow());
    }
}
