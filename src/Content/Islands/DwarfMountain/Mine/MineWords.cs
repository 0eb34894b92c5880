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
        var rock = prop.Add<RocksSplitting>(it =>
        {
            (it.m_Rocks, it.m_Crystals) = ([.. prop["Stones"].Children], [.. prop["Crystals"].Children]);
            it.m_RockRushAnimation = prop["Stones"].CanPlay(shudder);
            it.m_CrystalRushAnimation = prop["Crystals"].CanPlay(shudder);
            (it.m_RushRockAudio, it.m_RushCrystalAudio) = (DropSounds.Stone, PickSounds.DiamondBig1);
            (it.m_RushParticles, it.m_RushEffectPositionTransform) = (ParticleType.MTN_RockShardsTry, prop["Heart"]);
            (it.m_CrystalColor, it.m_SplitParticle) = (colour, SplintersOf(colour));
            it.m_Creator = prop["Heart"]
                .Add<CrystalsIC>(creator => creator.m_PossibleObjectsToCreate = [Toys.Template(Diamonds.CutDiamond)]);
            it.m_FallPlace = prop.AddBodies(PhysicsBodyType.Undefined, "FallPlace")[0];
            it.m_ClickZone = prop.AddBodies(PhysicsBodyType.Click)[0];
            it.m_DynamicZone = prop.AddBodies(PhysicsBodyType.DynamicInteraction)[0];
        });
        rock.m_Hint = prop.Hints("CrystalRockHint", Art.Sheet("Playthings/Household")["Pick"], at: "Heart");
        prop.Add<MineHitTarget>(target => target.m_Rock = rock);
        return prop;
    }

    /// <summary>Its part "Cart" is pushed from the marker "Left" to "Right", on its parts "Wheel...".</summary>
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
        return prop.Add<WheelBarrowBehaviourModel>(cart =>
        {
            (cart.m_Left, cart.m_Right, cart.m_Animation) = (prop["Left"], prop["Right"], position);
            (cart.m_MoveSound, cart.m_AudioTransform) = (rolling, prop["Cart"]);
        });
    }

    /// <summary>Somebody sits in a tub, on a marker behind its front.</summary>
    public static void AddTubSeat(this Thing bench, Node seat) =>
        bench.AddHolder<SnapperHolderAnimation>(
            it =>
                (it.m_SnapTransformName, it.m_Emotion, it.m_AcceptGinats) = (Rig.SeatMark, ExpressionType.Laugh, false),
            new DataSnapperHolderAnimation { m_StateName = [CharacterAnimations.SitGround], m_SnapTags = [Figure.Tag] },
            Spots.MakeRoom(bench, [seat], SeatWords.Room)
        );

    /// <summary>A gate of any class, which a clip opens.</summary>
    public static T AddGate<T>(this Prop prop, MotionClip opening, SoundType start, SoundType loop)
        where T : DragonGates, new()
    {
        var clip = prop.TwoWay(opening);
        return prop.Add<T>(gate =>
            (gate.m_Animator, gate.m_AudioOpenSound, gate.m_AudioCloseSound, gate.m_AudioLoopSound) = (
                clip,
                start,
                start,
                loop
            )
        );
    }

    /// <summary>Makes a part with a "Spot" and a white "Lamp" one of the locks of some doors.</summary>
    public static Diamond_Lock AddLock(this Thing socket, AnimatedDoors doors)
    {
        var glow = socket["Lamp"].Get<SpriteView>()!;

        // Pictures of the lock leave it out.
        glow.Node.SetActive(true);
        var lamp = glow.Node.Add<SpriteAlphaFlickering>(it =>
            (it.m_Sprite, it.m_Max, it.m_RandomInterval) = (glow, 0.8f, 0.2f)
        );
        var keyhole = socket.AddHolder<Diamond_Lock>(
            Spots.Standing,
            new() { m_SnapNames = [nameof(Diamonds.CutDiamond)] }
        );
        (keyhole.m_Doors, keyhole.m_LightFlickering) = (doors, lamp);
        socket.SnapsWith(MountainSounds.KidLockAccept, ParticleType.MagicDust);
        doors.m_SnapperHolders.Add(keyhole);
        return keyhole;
    }

    /// <summary>A touch shows a bubble in which the thing that is needed comes to the prop.</summary>
    public static StaticHint Hints(this Thing thing, string key, ArtPart needed, string at)
    {
        var hint = thing.Touchable().AddHint<StaticHint>(key, HandGesture.Tap, at);
        (hint.m_HintTemplate, hint.m_ActionDownCatch) = (HintWords.AddBubble(needed, thing.Art), true);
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
