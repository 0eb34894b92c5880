/*
 * Drives the snake dragon through a cove fixture and checks how it picks actions, follows a
 * dragging finger and affects the people, ground and cage around it. xUnit creates a new instance
 * for each test, so each one owns its cove, and Dispose releases it. Some tests let the dragon
 * choose for itself; others force an action with Begin or Do, and may end it with Finish, Calm or
 * a tap. In between, Run and RunUntil advance the play, and the assertions read live objects, so
 * moving one across a time step changes what it proves.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.SkySailorVillage;
using static Marrowvale.Game.Islands.SkySailorVillage.SnakeDragonActions;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class SnakeDragonWhimTests : IDisposable
{
    private readonly SnakeDragonCove _cove = new();

    private Playtest Play => _cove.Play;
    private SnakeDragonEmotions Face => _cove.Dragon.Get<SnakeDragonEmotions>()!;
    /// <summary>
    /// Looked up afresh on each read, so an assertion sees the angle of that very moment.
    /// </summary>
    private float JawAngle => Play.Find("SnakeDragon/Jaw").LocalAngles.Z;

    public void Dispose() => _cove.Dispose();

    [Fact]
    public void Left_alone_it_rests_after_every_action()
    {
        var actions = new List<string>();
        var last = _cove.Behaviour.GetCurModel();
        Play.RunUntil(() => !_cove.Behaviour.GetEater().IsBusy());
        // Waiting for the eater to be free comes first, then noIdle asks for a real action, which
        // is why the first recorded entry must not be Idle.
        _cove.Logic.StartNewAction(noIdle: true);
        while (actions.Count < 9)
        {
            // A change of model object marks a new action. Comparing state names instead would
            // miss the same action starting twice in a row.
            Play.RunUntil(() => _cove.Behaviour.GetCurModel() != last, 16);
            last = _cove.Behaviour.GetCurModel();
            actions.Add(_cove.Dragon.State);
        }

        Assert.NotEqual(Idle, actions[0]);
        // Nine entries give eight neighbouring pairs. Fire followed by Idle passes, as does Idle
        // followed by Sleep, but Fire followed by Sleep fails.
        Assert.All(actions.Zip(actions.Skip(1)), pair => Assert.True(pair.First == Idle || pair.Second == Idle));
    }

    [Fact]
    public void A_crowd_adds_five_gifts_of_a_kind_at_most_and_an_empty_island_leaves_thirteen_choices()
    {
        for (var i = 0; i < 14; i++)
        {
            Play.LetFall(nameof(People.Cook), _cove.Ground(10 + i * 0.5f, -3));
        }

        Play.Run(1);
        var island = _cove.Logic.m_SnakeIslandReg;
        Assert.Equal(15, _cove.Offers(Prison).Count);
        // Counts distinct targets, so repeated offers for one object do not raise the number:
        // five, although fourteen cooks were dropped.
        Assert.Equal(5, _cove.Offers(FruitGive).DistinctBy(offer => offer.DestinationInteractableObject).Count());
        Assert.Contains(island.GetDestructables(), thing => thing.Node.Tag == FoodParameters.Tag);
        Assert.DoesNotContain(Play.Find("Netmender").Get<DynamicObject>(), island.GetSimpleObjects());

        // The spread builds a new array before the first Destroy, so objects leaving the region or
        // the hub during the loop cannot disturb the iteration.
        Array.ForEach(
            [.. island.GetObjectsArrayCopy(), .. _cove.Logic.m_WaterHub.Node.Children],
            thing => thing.Destroy()
        );
        Play.Find("Rowboat").Get<WheelBarrowBehaviourModel>()!.SetAnimationPosition(1);
        Play.Run(0.1f);
        // Order matters as well as content: seven named actions followed by six Idle entries make
        // the thirteen choices.
        Assert.Equal(
            [Sleep, Screem1, Screem2, EatFruit, PrisonQuake, Fire, EarthQuake, .. Enumerable.Repeat(Idle, 6)],
            _cove.Logic.GetPossibleActions().Select(offer => offer.Name)
        );
    }

    [Fact]
    public void A_finger_leads_the_head_within_its_circle_with_jaw_open_and_fire_on()
    {
        var point = _cove.Behaviour.GetDraggingTransform();
        var centre = _cove.Behaviour.GetCenterPosition().XY;
        Play.Run(1);
        Face.PlayExpression(ExpressionType.Mad);
        Play.Press(_cove.Head.Position);
        Play.MoveTo(centre + new Vec2(6, 3.9f));
        Play.Run(2.5f);
        Assert.Equal(4.1, _cove.Head.Position.Y, 0.001);
        // The finger is to the right of the centre here, and the head faces it by mirroring, seen
        // as an X scale of -1.
        Assert.Equal(-1, _cove.Head["Head"].LocalScale.X);
        Assert.True(JawAngle > 20 && Play.Sounds.IsAudible(MountainSounds.Floor2.DragonFire));

        Play.MoveTo(centre + new Vec2(-9, 0));
        Play.Run(0.5f);
        // The finger is 9 from the centre, but the head may go no farther than GetMaxDistance. The
        // distance is measured from a point 1.2 below the dragging transform.
        Assert.Equal(
            _cove.Behaviour.GetMaxDistance(),
            Vec2.Distance(centre, point.Position.XY + Vec2.Down * 1.2f),
            0.01
        );
        var neck = _cove.Head.Get<SnakeDragonNeckPosition>()!;
        var bones = Array.ConvertAll(neck.m_DestinationTransforms[1..^2], bone => bone.Position.XY);
        // The range above leaves out the first and the last two transforms. A cross product near
        // zero puts each remaining bone on the line between the outermost two, so the stretched
        // neck is straight.
        Assert.All(bones, bone => Assert.Equal(0, Vec2.Cross(bone - bones[0], bones[^1] - bones[0]), 0.05));
        Assert.Equal(0, neck.m_PassTransform.LocalScale.X - neck.m_LayerWeight);
        Assert.InRange(
            Vec2.Distance(_cove.Dragon.Get<SnakeDragonLine>()!.GetPreEndPosition().XY, _cove.Head.Position.XY),
            0.5f,
            2
        );

        Play.Lift();
        Assert.Equal(FastIdle, _cove.Dragon.State);
        Play.Run(0.9f);
        Assert.False(JawAngle > 1 || Play.Sounds.IsAudible(MountainSounds.Floor2.DragonFire));
        // Together with the 0.9 before, 2.1 have passed since the finger was lifted; by then the
        // dragon must have moved on from both idle states.
        Play.Run(1.2f);
        Assert.DoesNotContain(_cove.Dragon.State, (string[])[Idle, FastIdle]);
    }

    [Fact]
    public void Whoever_sits_down_on_its_island_is_shaken_out_and_the_ground_settles()
    {
        var stool = Play.LetFall(nameof(Seats.Stool), _cove.Ground(14.2f, -3.2f));
        var child = Play.Find("Deckhand");
        var ground = Play.Find("Shaking");
        Play.Run(1);
        Play.Drag(child, onto: stool.Position + Vec3.Up * 1.2f);
        // Assert.Single also proves that nothing else is on offer while the child sits there.
        Assert.Equal(EarthQuake, Assert.Single(_cove.Logic.GetPossibleActions()).Name);

        var stood = stool.Position.XY;
        _cove.Begin(EarthQuake);
        Play.RunUntil(() => ground.LocalPosition.Y > 0.1f);
        // The stool rides on the ground: its height is the resting height plus the current offset
        // of the shaking node.
        Assert.Equal(stood.Y + ground.LocalPosition.Y, stool.Position.Y, 0.001);
        // Saving while the ground is displaced lets the final checks show that a save in mid-shake
        // leaves no offset behind.
        Play.SaveNow();
        _cove.Finish();
        Assert.False(child.IsWithin(stool));
        Assert.Equal(Vec3.Zero, ground.LocalPosition);
        // Compared exactly, without tolerance, so even a slight drift of the stool fails.
        Assert.True(stood == stool.Position.XY);
    }

    [Fact]
    public void A_rocket_pack_drops_when_its_rider_is_shaken_off()
    {
        var pack = Play.LetFall("RocketPack", _cove.Ground(14.2f, -3.2f));
        var child = Play.Find("Deckhand");
        Play.Run(1);
        Play.Drag(pack, onto: "Deckhand/BodyTrigger");
        Play.Run(1);
        Assert.True(child.IsWithin(pack));

        _cove.Begin(EarthQuake);
        _cove.Finish();
        // The extra time lets the pack come down, as its state is expected to be IdleGround.
        Play.Run(1.5f);
        Assert.False(child.IsWithin(pack));
        Assert.Equal(PlacementStates.IdleGround, pack.State);
    }

    [Fact]
    public void Prisoners_are_rattled_and_showered_and_the_fire_dries_them()
    {
        var prisoner = Play.Find("Netmender");
        // The cage has not received the netmender yet, and without a prisoner no shower is
        // offered.
        Assert.Empty(_cove.Offers(PrisonWater));
        Play.Drag(prisoner, onto: Play.Find("Cage/Straw").Position + Vec3.Up * 1.5f);
        _cove.Begin(PrisonQuake);
        Play.RunUntil(() => prisoner.Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Mad);

        var jet = _cove.Logic.m_WaterParticles.Get<ParticleEmitter>()!;
        _cove.Begin(PrisonWater);
        Play.RunUntil(() => jet.Emitting);
        // A tap on the head in mid-shower must cut off both the jet and its looping sound within
        // 0.8.
        Play.Tap(_cove.Head.Position);
        Play.Run(0.8f);
        Assert.False(jet.Emitting || Play.Sounds.IsAudible(CastleSounds.WaterLoop));

        var wet = prisoner.GetBelow<WetEffect>()!;
        _cove.Do(PrisonWater);
        // Taken out of the cage before the check, so the wetness is shown to stay with the person
        // and not with the place.
        Play.Drag(prisoner, onto: _cove.Ground(15).Position);
        Assert.True(wet.m_On);

        var flames = _cove.Logic.m_FireParticles[1];
        var full = flames.Rate;
        _cove.Begin(Fire);
        Play.RunUntil(() => flames.Emitting);
        Assert.False(wet.m_On);
        var breath = _cove.Dragon.Get<SnakeDragonNeckCenter>()!.m_Fire;
        Assert.True(breath.Emitting && breath.Rate > 0);
        Play.SaveNow();
        _cove.Calm();
        Assert.False(breath.Emitting);
        Assert.Empty(_cove.Offers(Fire));
        // Each row gives the time to run and the share of the full rate expected then. Added up,
        // the flames stand at half after 1, full after 4, half again after 7 and out after 8.1.
        foreach (var (seconds, share) in ((float, float)[])[(1, 0.5f), (3, 1), (3, 0.5f), (1.1f, 0)])
        {
            Play.Run(seconds);
            Assert.Equal(share, flames.Rate / full, 0.03);
        }

        Assert.False(flames.Emitting);
    }

    [Fact]
    public void It_snores_until_it_is_woken_and_screams_even_twice_in_a_row()
    {
        var eyes = _cove.Dragon.Get<CharacterEyes>()!;
        _cove.Begin(Sleep);
        Play.Run(3);
        // Riding to another floor and back must not wake the sleeper; only the tap below does.
        Play.RideToFloor(1);
        Play.RideToFloor(0);
        Assert.Equal(CharacterEyesState.Closed, eyes.State);
        Assert.Contains(VikingSounds.SnoreOut1, Play.Sounds.Played);
        Play.Tap(_cove.Head.Position);
        Assert.Equal(CharacterEyesState.Auto, eyes.State);
        Assert.False(Play.Find("Dreams").Get<ParticleEmitter>()!.Emitting);

        // The first scream is listed twice on purpose, to show that it can start again straight
        // after finishing.
        foreach (var scream in (string[])[Screem1, Screem1, Screem2])
        {
            _cove.Begin(scream);
            Play.Run(1.2f);
            Assert.True(JawAngle > 10);
            _cove.Finish();
        }
    }

    [Fact]
    public void A_stuck_errand_drops_its_thing_and_a_locked_one_cannot_be_touched()
    {
        // The cast doubles as a check that the dragon starts out idle; any other model would throw
        // here.
        var idle = (SnakeDragonIdlePlacementModel)_cove.Behaviour.GetCurModel()!;
        idle.Lock(true);
        Assert.False(Play.CanTouch("SnakeDragon"));
        idle.Lock(false);

        var child = Play.Find("Deckhand");
        _cove.Behaviour.Add("Stuck", typeof(SnakeDragonStuckPlacementModel));
        _cove.Behaviour.CreatePlacementModel(
            "Stuck",
            parameters: new SnakeDragonTakeAndPlacePlacementModelParams { Object = child.Get<ObjectBase>()! }
        );
        // No time is run after the model is created, so the errand must give up within that call,
        // letting go of the child and leaving the Stuck state.
        Assert.Equal(PlacementStates.PostDrag, child.State);
        Assert.NotEqual("Stuck", _cove.Dragon.State);
    }
}
