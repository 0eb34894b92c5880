using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>What several of the mine's props have in common: crystal rocks, carts, gates and locks.</summary>
internal static class MineWords
{
    private const float WheelRadius = 0.3f;

    /// <summary>A rock from which a pick breaks diamonds of one colour.</summary>
    public static Prop CrystalRock(this Floor floor, string at, DiamondColors colour)
    {
        var prop = floor.Prop(MineWing.Sheet("Rock").InColour(colour)["CrystalRock"], at);
        var shudder = new MotionClip("Shudder", 0.35f).Squash("", 1, (0.2, 0.92), 1.04, 1);
        var rock = prop.Add(() =>
            new RocksSplitting
            {
                m_Rocks = [.. prop["Stones"].Children],
                m_Crystals = [.. prop["Crystals"].Children],
                m_RockRushAnimation = prop["Stones"].CanPlay(shudder),
                m_CrystalRushAnimation = prop["Crystals"].CanPlay(shudder),
                m_RushRockAudio = DropSounds.Stone,
                m_RushCrystalAudio = PickSounds.DiamondBig1,
                m_RushParticles = ParticleType.MTN_RockShardsTry,
                m_RushEffectPositionTransform = prop["Heart"],
                m_CrystalColor = colour,
                m_SplitParticle = SplintersOf(colour),
                m_Creator = prop["Heart"]
                    .Add(() => new CrystalsIC { m_PossibleObjectsToCreate = [Toys.Template(Diamonds.CutDiamond)] }),
                m_FallPlace = prop.AddBodies(PhysicsBodyType.Undefined, "FallPlace")[0],
                m_ClickZone = prop.AddBodies(PhysicsBodyType.Click)[0],
                m_DynamicZone = prop.AddBodies(PhysicsBodyType.DynamicInteraction)[0],
            }
        );
        rock.m_Hint = prop.Hints("CrystalRockHint", Art.Sheet("Playthings/Household")["Pick"], at: "Heart");
        prop.Add(() => new MineHitTarget { m_Rock = rock });
        return prop;
    }

    /// <summary>Lets a finger push the part "Cart" from "Left" to "Right", while the parts "Wheel..." turn.</summary>
    public static WheelBarrowBehaviourModel AddTrack(this Prop prop, SoundType rolling)
    {
        var length = prop.Art["Right"].Position.X;
        var ride = new MotionClip("Ride", 1).MoveX("Cart", 0, length).Eased(Ease.Linear);
        foreach (var wheel in prop.All("Wheel"))
        {
            ride.Turn(wheel.Name, 0, -float.RadiansToDegrees(length / WheelRadius)).Eased(Ease.Linear);
        }

        prop.Touchable("Cart/Touch").AddBodies(PhysicsBodyType.SnapperHolder, "Cart/Reach");
        var position = prop.Scrubbed(ride);
        return prop.Add(() =>
            new WheelBarrowBehaviourModel
            {
                m_Left = prop["Left"],
                m_Right = prop["Right"],
                m_Animation = position,
                m_MoveSound = rolling,
                m_AudioTransform = prop["Cart"],
            }
        );
    }

    /// <summary>A seat in a tub, on a marker behind its front.</summary>
    public static void AddTubSeat(this Thing bench, Node seat) =>
        bench.AddHolder(
            () =>
                new SnapperHolderAnimation
                {
                    m_SnapTransformName = Rig.SeatMark,
                    m_Emotion = ExpressionType.Laugh,
                    m_AcceptGinats = false,
                },
            new DataSnapperHolderAnimation { m_StateName = [CharacterAnimations.SitGround], m_SnapTags = [Figure.Tag] },
            Spots.MakeRoom(bench, [seat], SeatWords.Room)
        );

    /// <summary>A gate of any class, which a clip opens.</summary>
    public static T AddGate<T>(this Prop prop, MotionClip opening, SoundType start, SoundType loop)
        where T : DragonGates, new()
    {
        var clip = prop.TwoWay(opening);
        return prop.Add(() =>
            new T
            {
                m_Animator = clip,
                m_AudioOpenSound = start,
                m_AudioCloseSound = start,
                m_AudioLoopSound = loop,
            }
        );
    }

    /// <summary>Makes a part with a "Spot" and a white "Lamp" one of the locks of some doors.</summary>
    public static Diamond_Lock AddLock(this Thing socket, AnimatedDoors doors)
    {
        var glow = socket["Lamp"].Get<SpriteView>()!;

        // The drawing hides the lamp, which keeps it out of pictures of the lock.
        glow.Node.SetActive(true);
        var lamp = glow.Node.Add(() =>
            new SpriteAlphaFlickering
            {
                m_Sprite = glow,
                m_Max = 0.8f,
                m_RandomInterval = 0.2f,
            }
        );
        var keyhole = socket.AddHolder(
            () => new Diamond_Lock { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapNames = [nameof(Diamonds.CutDiamond)] }
        );
        keyhole.m_Doors = doors;
        keyhole.m_LightFlickering = lamp;
        socket.SnapsWith(MountainSounds.KidLockAccept, ParticleType.MagicDust);
        doors.m_SnapperHolders.Add(keyhole);
        return keyhole;
    }

    /// <summary>A touch shows a bubble in which the thing that is needed comes to the prop.</summary>
    public static StaticHint Hints(this Thing thing, string key, ArtPart needed, string at)
    {
        var hint = thing.Touchable().AddHint<StaticHint>(key, HandGesture.Tap, at);
        hint.m_HintTemplate = HintWords.AddBubble(needed, thing.Art);
        hint.m_ActionDownCatch = true;
        return hint;
    }

    private static ParticleType SplintersOf(DiamondColors colour) =>
        colour switch
        {
            DiamondColors.Yellow => ParticleType.MTN_CrystalMine_Yellow,
            DiamondColors.Blue => ParticleType.MTN_CrystalMine_Blue,
            _ => ParticleType.MTN_CrystalMine_Purple,
        };
}
