using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.DwarfMountain;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The two things in the yard that move for as long as they are held: the portcullis and the well.</summary>
internal static class Cranks
{
    private const string Winding = "Winding";

    /// <summary>Bars and winch both raise the portcullis, and a cart of fairground toys waits behind it.</summary>
    public static void Portcullis(this Floor yard)
    {
        yard.Prop("BalloonCart").Gives(Handhelds.HeartBalloon, Handhelds.Pinwheel, Handhelds.Pennant).Hops();
        Array.ForEach(yard.All("Flag"), flag => flag.Flutters());

        var prop = yard.Prop("Gate").Touchable("Bars");
        var raise = new MotionClip(Winding, 1).MoveY("Grille", 0, 2.75).Eased(Ease.Linear).Turning("Wheel", -540);
        var gate = prop.AddCrank<CastleGate>(raise, seconds: 2.2f, CastleSounds.GateLoop, CastleSounds.GateClose);
        gate.m_ParticlesLow = prop["Dust"].Poof(Hues.Dust).Within(1.3, 0.1).Waiting().Node;
        gate.m_ParticlesHigh = prop["Glitter"].Confetti(26, Hues.Party).Waiting().Node;
        var winch = prop.Part("Winch").Touchable();
        winch.Add(() => new ChildCollider { m_Parent = [gate] });
        winch.SoundsOnTouch(PickSounds.Chain);
        prop.LetsScroll().SoundsOnTouch(PickSounds.Chain);
    }

    /// <summary>The well starts with the bucket up and a ruby at the bottom.</summary>
    public static void Well(this Floor yard, string at)
    {
        const float BucketRoom = 0.3f;
        var prop = yard.Prop(CastleYard.Props["Well"], at).Touchable();
        var hook = prop.Part("Hook");
        var mouth = prop.Part("Mouth");
        var well = prop.AddCrank<Well>(
            Hoisting(),
            seconds: 1.8f,
            CastleSounds.Floor1.WellRoll,
            CastleSounds.Floor1.WellEnd
        );
        well.m_ContainerSnapper = hook.AddHolder(
            () => new WellSnapperHolder { m_SnapTransformName = Household.Loop },
            new() { m_SnapNames = [Toys.NameOf(YardToys.Kibiras)], m_SnapSound = CastleSounds.Floor1.ChainSnap },
            Spots.MakeRoom(hook, [hook["Spot"]], BucketRoom)
        );
        well.m_AnySnapper = mouth.AddHolder(() =>
            new WellSnapperHolderAnything { m_ObjectsTransform = mouth["Depths"] }
        );
        mouth.SnapsWith(CastleSounds.Floor1.WellSplash, ParticleType.FRS_WaterSplashForSnap);
        well.m_WaterColor = Drinks.Water;
        well.m_PositionStart = prop["Surface"];
        well.m_HidableObjects = [hook.Root];
        well.m_AnimationSwitchValue = 0.6f;
        well.m_ParticlesHigh = prop["Glitter"].Stars(8, 1.4, Hues.Gold, Hues.Ice).Waiting().Node;
        mouth
            .HintsOnTouch("WellStatic", HandGesture.Circle, at: "CrankHint")
            .LearntWhen(well, crank => crank.IsPressed());
        mouth
            .SoundsOnTouch(CastleSounds.Floor1.WellSplash)
            .BurstsOnTouch(ParticleType.WaterSplashEffect, CastleSounds.Null);
        mouth.Get<FireParticlesOnClick>().m_UseTransformPosition = true;
        prop.LetsScroll().SoundsOnTouch(PickSounds.Chain);

        yard.Island.FirstState.Set(well, new CastleGateMicroSaveData { Offset = 0.999f, Dir = -1 });
        yard.Put(YardToys.Kibiras, hook["Spot"]).Held();
        yard.Put(DwarfMountain.MountainToys.RubyGem, mouth["Depths"]).Held();
    }

    /// <summary>The hook is drawn at its lowest, where the bucket looks small with distance.</summary>
    private static MotionClip Hoisting() =>
        new MotionClip(Winding, 1)
            .MoveY("Hook", -0.3, 1.85)
            .Eased(Ease.Linear)
            .ScaleY("Rope", 2.55, 0.4)
            .Eased(Ease.Linear)
            .Scale("Hook", 0.6, (0.5, 1), 1)
            .Turning("Crank", -900);

    private static MotionClip Turning(this MotionClip clip, string wheel, double degrees) =>
        clip.Turn(wheel, 0, degrees).Eased(Ease.Linear);

    private static T AddCrank<T>(this Prop prop, MotionClip clip, float seconds, SoundType loop, SoundType end)
        where T : CastleGate, new()
    {
        var animator = prop.Root.Follows(new StateGraph().State(clip, speed: 0));
        return prop.Add(() =>
            new T
            {
                m_Animator = animator,
                m_AnimationStateName = clip.Name,
                m_AnimationSpeed = 1 / seconds,
                m_AnimationLoopSound = loop,
                m_AnimationEndSound = end,
            }
        );
    }
}
