/*
 * Furnishes the gallery, one helper for each prop or pair of props. Two of them are linked:
 * AddSecretRoom returns the room behind the crumbling wall, and AddBoringMachine needs it, since
 * the drill and the room's button both act on that one object. The portcullis and its lever are
 * joined in the same way inside a single method. Most props get their answer to a touch from a
 * clip that ends as it started, so a touch leaves them where they were.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>Where diamonds are dug: crystal rocks, the wheelbarrow, a dragon's hoard and the boring machine.</summary>
internal static class Gallery
{
    public static void Furnish(Floor room)
    {
        room.CrystalRock(at: "BlueRockSpot", DiamondColors.Blue);
        room.CrystalRock(at: "YellowRockSpot", DiamondColors.Yellow);
        AddWheelbarrow(room);
        AddToolCage(room);
        AddPortcullis(room);
        AddDragon(room);
        // The argument is evaluated first, so the secret room is built before the machine that is
        // given it.
        AddBoringMachine(room, AddSecretRoom(room));
    }

    private static void AddWheelbarrow(Floor room)
    {
        var barrow = room.Prop("Wheelbarrow");
        var track = barrow.AddTrack(MountainSounds.Floor1.CartMove);
        barrow.HoldsAnything(widest: 1.45f);
        // The first state is recorded for the track itself, so AddTrack has to have run. It gives
        // this track the value 0.79, in place of whatever the track would start with.
        room.Island.FirstState.Set(track, new FloatMicroSaveData { ValueF = 0.79f });
        room.Put(Diamonds.CutDiamond, barrow["Spot1"]).Held().Cut(7, DiamondColors.Green);
        barrow.Answers(Shaking(), PickSounds.Car);
        barrow.Part("Bench").AddTubSeat(barrow["Seat"]);
    }

    private static void AddToolCage(Floor room)
    {
        var cage = room.Prop("ToolCage").Touchable("Grate/Touch").Touchable("Back").Blocks("Bars");
        cage.Part("Niche").HoldsAnything(widest: 2);
        var lift = new MotionClip("Lift", 0.8f).MoveY("Grate", 0, 1.85);
        cage.AddGate<CellGateClickAnim>(lift, MountainSounds.ButtonPush, MountainSounds.Floor2.BasketElevatorLoop);
        room.Put(MineToys.HandDrill, cage["Spot1"]).Held();
    }

    private static void AddPortcullis(Floor room)
    {
        var portcullis = room.Prop("Portcullis").Blocks("Bars");
        // The gate is kept in a variable because the lever below has to be given this same one. A
        // raised gate stands 3 higher than a lowered one.
        var gate = portcullis.AddGate<DragonGates>(
            new MotionClip("Lift", 1.5f).MoveY("Gate", 0, 3),
            MountainSounds.Floor3.RockGateSlide,
            MountainSounds.Floor2.BasketElevatorLoop
        );
        gate.m_UpParticles = [portcullis["Grit"].Debris(8, [Bits.Chip], Hues.Stone).Within(1.4, 0.1).Waiting()];
        gate.m_DownParticles = [portcullis["Dust"].Poof(Hues.Dust, 0.7).Within(1.4, 0.1).Waiting()];
        // The rattle moves the gate sideways and changes its size, while the lift moves it up, so
        // the two clips use different tracks of the same node and the rattle leaves its height
        // alone.
        portcullis
            .Touchable("Bars")
            .Answers(
                new MotionClip("Rattle", 1)
                    .MoveX("Gate", 0, 0.2, -0.17, 0.12, -0.06, 0)
                    .Squash("Gate", 1, 0.88, 1.06, 1),
                PickSounds.Chain
            );

        var lever = room.Prop("GateLever").Touchable();
        var pull = lever.TwoWay(new MotionClip("Pull", 0.35f).Turn("Arm", 0, 150).Eased(Ease.OutBack));
        lever.Add(() => new DragonGatesSwitch { m_Gates = gate, m_Animation = pull });
    }

    private static void AddDragon(Floor room)
    {
        // At 0.05 the sleeping picture goes and the waking one comes, and at 0.9 they change back,
        // so just one of them shows at a time. The snore's node follows the sleeping picture, and
        // its bits are emitted from that node, which is inactive while the dragon is awake.
        var waking = new MotionClip("Wake", 1.8f)
            .Turn("Head", 0, -16, -12, -14, 0)
            .Squash("Body", 1, (0.1, 1.08), (0.3, 1), 1)
            .Active("Awake", 0, (0.05, 1), (0.9, 0))
            .Active("Asleep", 1, (0.05, 0), (0.9, 1))
            .Active("Snore", 1, (0.05, 0), (0.9, 1));
        room.Prop("HoardDragon")
            .Answers(waking, MountainSounds.Floor2.CoinSplash1)["Snore"]
            .Emits(Bits.Snore)
            .Stream(0.7)
            .Upwards((0.3, 0.4), 30)
            .Living((2, 2.4))
            .Sized((0.25, 0.35))
            .Coloured(Hues.Cream);
    }

    private static DiamondsSecretRoom AddSecretRoom(Floor room)
    {
        var cave = room.Prop("SecretRoom");
        var ledge = cave.Part("Ledge").HoldsAnything(widest: 1.2f);
        room.Put(Diamonds.CutDiamond, ledge["Spot1"]).Held().Cut(4, DiamondColors.Yellow, DiamondSize.Big);
        room.Put(Diamonds.CutDiamond, ledge["Spot2"]).Held().Cut(9, DiamondColors.Turq, DiamondSize.Big);
        cave.Part("Hoard").Gives(Diamonds.CutDiamond);

        var crumble = new MotionClip("Crumble", 1);
        // The stones go one after another, the last child first, each starting 0.06 after the one
        // before. The first shrinks from 0.01 to 0.45 and the tenth from 0.55 to 0.99, so ten
        // stones just fit in a clip of length 1; more would need a smaller step. The clip finds a
        // stone by its name, so the names must differ.
        foreach (var (i, stone) in cave["Rubble"].Children.Reverse().Index())
        {
            var from = 0.01 + i * 0.06;
            var to = 0.45 + i * 0.06;
            crumble.Scale(stone.Name, 1, (from, 1), (to, 0), 0).MoveY(stone.Name, 0, (from, 0), (to, -0.5), -0.5);
        }

        var contents = cave.Add(() => new HideCandidates { Transforms = [cave["Contents"]] });
        // The clip is handed over only once the loop has filled it with every stone's tracks.
        var wall = cave.TwoWay(crumble);
        // The wall's animation, the contents it hides and both bursts of particles meet in this
        // one component, which is returned so that the machine can share it with the button.
        var secret = cave.Add(() =>
            new DiamondsSecretRoom
            {
                m_Animation = wall,
                m_HiddenObjects = contents,
                m_OpenParticles = cave["Stars"].Stars(18, 1.2, Hues.Party).Waiting(),
                m_CloseParticles = cave["Dust"].Poof(Hues.Dust, 1.3).Waiting(),
            }
        );

        // The wall lies behind the room's contents, so that they can be touched once the stones are gone.
        cave.Touchable("Wall")
            .Answers(new MotionClip("Tremble", 0.35f).MoveX("Rubble", 0, 0.04, -0.04, 0.02, 0), PickSounds.Stone);

        var button = room.Prop("RoomButton").Touchable();
        button.Add(() =>
            new DiamondsSecretRoomButton
            {
                m_Room = secret,
                m_IdleTransform = button["Up"],
                m_PressedTransform = button["Down"],
            }
        );
        button.Stirs(new MotionClip("Pop", 1.1f).Scale("", 1, (0.1, 0.7), (0.25, 1.3), (0.45, 0.8), (0.65, 1.15), 1));
        return secret;
    }

    private static void AddBoringMachine(Floor room, DiamondsSecretRoom secret)
    {
        var machine = room.Prop("BoringMachine");
        var track = machine.Touchable("Cart/Ends").AddTrack(MountainSounds.Floor1.CartMove);
        // The hull trembles by 0.025 and returns within the loop, but the thread slides 0.14 and
        // starts again from 0 each time round. Both thread tracks are eased evenly, as any slowing
        // at the ends would show at every repeat.
        var running = new MotionClip(DrillMachine.DrillClip, 0.24f)
            .Looping()
            .MoveY("", 0, 0.025, 0)
            .MoveX("Thread", 0, 0.14)
            .Eased(Ease.Linear)
            .ScaleY("Thread", 1, 0.9)
            .Eased(Ease.Linear);
        // The seat is also the drill: it is given the secret room, the track it travels on and its
        // sparks and steam, which are made switched off. Its idle clip has no tracks and so moves
        // nothing.
        machine.AddSeat(
            CharacterAnimations.Chair,
            () =>
                new DrillMachine
                {
                    m_SecretRoom = secret,
                    m_Behaviour = track,
                    m_AcceptGinats = false,
                    m_Animation = machine["Hull"].Plays(new MotionClip(DrillMachine.IdleClip), running),
                    m_Particles = [machine["Tip"].Sparks().Off(), machine["Exhaust"].Steam().Off()],
                }
        );
        machine.Stirs(Shaking()).SoundsOnTouch(PickSounds.Car);
    }

    /// <summary>A clip holds the cart in its place on the track, so a touch can only change the cart's size.</summary>
    private static MotionClip Shaking() => new MotionClip("Shake", 0.6f).Squash("Cart", 1, 0.9, 1.06, 0.98, 1);
}
