/*
 * Furnishes the cave by adding one group of props after another to the room. Each helper builds
 * its moving parts, locks or holders first and hands them to the component that runs them, then
 * lays toys in the places it made. The troll's mouth, the tower's door and the spit are each
 * driven by clips made here, while the hiding place registers a key that CratedHands looks up. The
 * helpers share nothing but the room, so what links two props has to go through it or through such
 * a key.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The warm cave where the dwarfs eat: a crater, the stone troll, the spit and the larder's tower.</summary>
internal static class Cavern
{
    public static void Furnish(Floor room)
    {
        AddCrater(room);
        AddTroll(room);
        AddRoaster(room);
        AddTower(room);
        AddHidingPlace(room);
        room.Prop("Woodpile").Gives(Cookware.FireLog);
        room.Put(Seats.Stool, at: "StoolSpot");
    }

    private static void AddCrater(Floor room)
    {
        var crater = room.Prop("Crater").BurstsOnTouch(ParticleType.MNT_LavaSplashEffect, CastleSounds.WaterSplash);
        crater.Get<FireParticlesOnClick>().m_UseNearCameraZ = true;
        crater["Bubbles"].Bubbles().Stream(2).Coloured(Hues.Orange);

        // The lift itself rises and sinks, so it catches things at the crater's rim, which stands still.
        var lift = crater.Part("Lift");
        crater.AddBodies(PhysicsBodyType.SnapperHolder, "Reach")[0].m_Root = lift;
        // The names come from nameof, so renaming one of these three toys changes the string here
        // as well. The newt laid in the lift below is one of them, and its spot is the same node
        // that the holder snaps to.
        lift.Add(() =>
            new SnapperHolderLavaHole
            {
                m_SnapTransformName = BottomSnapperHolder.BottomMark,
                m_SnapTransforms = [lift["Spot"]],
                m_Speed = 1.2f,
                m_ParameterObject = new DataSnapperHolder
                {
                    m_SnapNames =
                    [
                        nameof(MineToys.LavaNewt),
                        nameof(Diamonds.CutDiamond),
                        nameof(MountainToys.GoldNugget),
                    ],
                },
            }
        );
        lift.SnapsWith(CastleSounds.WaterSplash, ParticleType.MNT_LavaSplashEffect);
        room.Put(MineToys.LavaNewt, lift["Spot"]).Held();
    }

    /// <summary>
    /// The mouth is a gate that is told of two things on each side: a lock in the eye and a holder
    /// for a gold tooth in the gap. On the left both are filled from the start, while this method
    /// puts nothing in the right eye or the right gap.
    /// </summary>
    private static void AddTroll(Floor room)
    {
        var troll = room.Prop("Troll");
        var tongue = troll.Part("Tongue").HoldsAnything(widest: 1.4f);
        // What is listed here is handed to the gate as its hidden objects, so anything placed
        // under the mouth's node goes with them.
        var contents = troll.Add(() => new HideCandidates { Transforms = [troll["Mouth"]] });
        var mouth = troll.AddGate<AnimatedDoors_Teeth>(
            new MotionClip("Gape", 1.3f).MoveY("Jaw", 0, -1.42),
            MountainSounds.Floor3.RockGateSlide,
            MountainSounds.Floor1.DrillRocks
        );
        mouth.m_HiddenObjects = contents;
        mouth.m_OwnPhysicBodiesEnabledOnClose = [.. troll.AddBodies(PhysicsBodyType.InteractionBlock, "Shut")];
        mouth.m_ContinuesParticles =
        [
            troll["Grit"].Debris(0, [Bits.Chip], Hues.Stone).Stream(14).Within(2, 0.1).Waiting(),
        ];
        mouth.m_ClosedParticles = troll["Shine"].Stars(20, 1.2, Hues.Gold, Hues.Cream).Waiting();
        // The names are built from the side, so the prop must have LeftEye, RightEye, LeftGap and
        // RightGap. The eyes take a diamond of any shape or colour, which is why the turquoise and
        // the red one laid out below can both serve.
        foreach (var side in (string[])["Left", "Right"])
        {
            troll.Part($"{side}Eye").AddLock(mouth).m_AnyDiamond = true;
            mouth.m_SnapperHolderForCheck.Add(troll.Part($"{side}Gap").Holds(MineToys.GoldTooth).Get<SnapperHolder>());
        }

        troll
            .Answers(
                new MotionClip("Grin", 0.8f).Squash("", 1, (0.25, 0.95), (0.55, 1.03), 1).MoveY("Lip", 0, 0.12, 0, 0),
                PickSounds.Stone
            )
            .Touchable("Chin")
            .LetsScroll();
        room.Put(MineToys.GoldTooth, troll["LeftGap/Spot"]).Held();
        room.Put(Diamonds.CutDiamond, troll["LeftEye/Spot"]).Held().Cut(10, DiamondColors.Turq);
        room.Put(Diamonds.CutDiamond, at: "EyeStoneSpot").Cut(1, DiamondColors.Red);
        room.Put(Hats.KingsCrown, tongue["Spot1"]).Held();
        room.Put(Food.Cupcake, tongue["Spot2"]).Held();
    }

    private static void AddRoaster(Floor room)
    {
        var roaster = room.Prop("Roaster").Body(PhysicsBodyType.StaticInteraction, "Hearth");
        // The flames, the sparks and the steam are made switched off and handed over, so that the
        // fireplace has hold of them before anything burns.
        roaster.Add(() =>
            new ChickenFireplace
            {
                m_MainFire = roaster["Fire"].Flames().Within(0.45, 0.2).Off(),
                m_Sparks = roaster["Ring"].Then("Sparks").Sparks().Stream(5).Sized((0.15, 0.25)).At(0, 0.6).Off(),
                m_Particles = roaster["Sizzle"].Steam().Off(),
            }
        );
        roaster
            .Part("Chicken")
            .Answers(new MotionClip("Slide", 0.8f).MoveX("", 0, 0.4, -0.35, 0.15, 0), PickSounds.Hay);
        roaster
            .Part("Ring")
            .Jolts(CastleSounds.FireSnapAdditive)
            .BurstsOnTouch(ParticleType.SparksHit, CastleSounds.Null);
        // The chicken turns over by changing the sign of its height. Between 0.25 and 0.2501 it
        // jumps from 0.8 to -0.8, so it is not seen squeezed flat, and between 0.75 and 0.7501 it
        // jumps back. The grip is eased evenly and stands at 90 degrees at the first flip, at 180
        // when the chicken is fully upside down, and at 270 at the second. Both tracks end as they
        // began, so the loop has no seam.
        var turning = roaster.Root.Plays(
            new MotionClip(ChickenAnimationHandle.Clip, 3.2f)
                .Looping()
                .ScaleY("Chicken", 1, (0.25, 0.8), (0.2501, -0.8), (0.5, -1), (0.75, -0.8), (0.7501, 0.8), 1)
                .Eased(Ease.Linear)
                .TurnX("Grip", 0, 360)
                .Eased(Ease.Linear)
        );
        // The clip above bears the name this handle defines, and the handle drives that very
        // animation, so the two have to stay paired.
        roaster
            .Part("Crank")
            .SoundsOnTouch(PickSounds.Tool)
            .Add(() => new ChickenAnimationHandle { m_Animation = turning });
    }

    private static void AddTower(Floor room)
    {
        var tower = room.Prop("Tower");
        var larder = tower.Part("Larder").HoldsAnything(widest: 1.3f);
        room.Put(Food.Pie, larder["Spot1"]).Held();
        room.Put(Food.Bread, larder["Spot2"]).Held();
        tower["Peeper/Eyes"]
            .Plays(Liveliness.Every(4).MoveX("", 0, 0.05, -0.05, 0).ScaleY("", 1, (0.9, 1), (0.94, 0.1), 1));

        var leaf = tower.Part("Door");
        var stores = tower.Add(() => new HideCandidates { Transforms = [larder] });
        // The two lists are opposites: the larder is hidden by the door, whereas the peeper is
        // what the doors are given to show.
        var peeper = tower.Add(() => new HideCandidates { Transforms = [tower["Peeper"]] });
        // The width passes through zero to -0.8, so each shutter folds over to the other side of
        // its hinge and ends a little narrower than it was.
        var shutters = new MotionClip("Open", 0.6f).ScaleX("LeftShutter", 1, -0.8).ScaleX("RightShutter", 1, -0.8);
        leaf.Add(() =>
            new TowerDoors
            {
                m_ColliderClosed = BodyOfLeaf("Closed"),
                m_ColliderOpened = BodyOfLeaf("Opened"),
                m_OpenSound = RovidavSounds.HoleOpen,
                m_CloseSound = RovidavSounds.HoleClose,
                m_TargetAngle = 115,
                m_HiddenObjects = stores,
                m_ShowingObjects = peeper,
                m_Animation = tower.Part("Shutters").TwoWay(shutters),
                m_Animation2 = tower.Part("Flag").TwoWay(new MotionClip("Hoist", 0.8f).MoveY("Cloth", 0, 1)),
            }
        );

        tower.Part("Shutters").Jolts(PickSounds.Wood);
        tower.Jolts(PickSounds.Stone).LetsScroll();

        // The bodies stay flat on the wall while the leaf turns.
        PhysicsBody BodyOfLeaf(string shape) =>
            Bodies.Shaped(tower[shape], tower.Art[shape], PhysicsBodyType.Click, leaf);
    }

    /// <summary>
    /// The seat is registered under MineToys.HiderKey, and CratedHands searches for that same key.
    /// With another key here the crate would no longer find its guest.
    /// </summary>
    private static void AddHidingPlace(Floor room)
    {
        var place = room.Prop("HidingPlace");
        place.AddSeat(
            Poses.Hide,
            () =>
                new UnderBoxHiderCharacterSnapperHolder
                {
                    m_ObjectKey = MineToys.HiderKey,
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,

                    // Both hands are busy, since whatever they held would be out of sight under the box.
                    m_LeftHandBusy = true,
                    m_RightHandBusy = true,
                }
        );
        room.Put(MineFolk.Pebble, place["Spot"]).Held();
    }
}
