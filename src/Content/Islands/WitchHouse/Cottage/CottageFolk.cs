using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The people and the cat who live in the witch's house.</summary>
[ToyBox]
internal static class CottageFolk
{
    public static Figure OldWizard() =>
        Figure.Of(new("OldWizard", Voice.Grandpa with { Pace = 0.85 }) { Outfit = Outfit.GrandpasVest });

    public static Figure Apprentice() =>
        Figure.Of(
            new("Apprentice", Voice.Girl with { Pitch = 350, Pace = 1.2 }, 0.88f) { Outfit = Outfit.WitchsDress }
        );

    public static Toy GingerCat() =>
        FarmAnimals
            .Pet(CottageToys.Sheet["GingerCat"], "CatEater", Vowels([520, 760, 480], "miau", 0.55, 0.6))
            .Sheds(Hues.Orange);

    /// <summary>The witch's baby, in a bat's romper. The baby goes into any seat or bed that people do.</summary>
    public static Toy BatBaby()
    {
        var baby = Toy.Of<BabyBehaviourModel>(CottageToys.Sheet["BatBaby"])
            .Tagged(Figure.Tag)
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Body(PhysicsBodyType.Snapper);
        var touch = Bodies.Shaped(baby["Body"], baby.Art["Model/Body"], PhysicsBodyType.Click, baby);
        touch.Node.Add(() => new UpdateColliderWhenVisible { m_Body = touch });
        var voice = Voice.Baby.Takes();
        baby.Add<CharacterBase>().SetParameters(new DataCharacterBase { m_ScaleInGUI = 1, m_EmotionSound = voice });
        baby.Add<BatBabyDecision>();
        baby.Add<BabySnapper>();
        // Only the seat mark turns round, or the baby would lie with its feet on the pillow.
        var seat = baby.Root.MarkAt(Rig.SeatMark, Vec3.Zero);
        baby.Add(() => new FlipObjectDragger { m_CharacterSnapperHolderTransform = seat });
        baby.Add<AchievementMarker>();
        baby.Bottom.m_DrawnHeight *= 0.35f;

        var player = baby["Model"].Follows(BabyPoses());
        player.KeepsState = true;
        baby.Add(() => new RidingBabyAnimator { m_Animator = player });
        FarmAnimals.WithFace(baby, "BabyEater").Sheds(Hues.Clay);
        AddHand(baby);
        return baby;
    }

    /// <summary>The hand takes a rattle that is let go anywhere over the romper.</summary>
    private static void AddHand(Toy baby)
    {
        const float Reach = 0.3f;
        var hand = Dressing.Trigger<CharacterTriggerHand>(baby["Palm"], "HandTrigger", Vec3.Back * 0.1f, Reach);
        hand.m_StardedColliderRadius = Reach;
        hand.m_OnTriggerColliderAddRadius = Reach;
        Bodies.Capsule(
            baby["Model"],
            new(-0.35f, 0.4f),
            new(0.35f, 0.4f),
            0.35f,
            PhysicsBodyType.MountHolder,
            hand.Node
        );
    }

    /// <summary>With no flag on, the baby kicks, as it does while a finger holds it.</summary>
    private static StateGraph BabyPoses() =>
        new StateGraph()
            .State(Pose("Kick", 0.7f, arms: [50, 75, 50], legs: [0, 0]).Sway("Body", 5).ScaleX("Wings", 1, 0.7, 1))
            .While(
                CharacterAnimations.Chair,
                Pose("Sit", 2.4f, arms: [0, 24, 0, 24, 0, 0], legs: [62, 70, 62]).MoveY("Body", -0.12).Sway("Head", 6)
            )
            .While(
                Poses.Lay,
                Pose("Sleep", 3.6f, arms: [-30], legs: [5])
                    .Turn("Body", 72)
                    .MoveY("Body", -0.22)
                    .Turn("Head", -18, -15, -18)
                    .Scale("Wings", 0.4)
            )
            .While(Poses.Ride, Pose("Ride", 0.8f, arms: [30, 36, 30], legs: [24, 30, 24]).MoveY("Body", -0.26))
            .While("WaterSlide", Pose("Whee", 0.5f, arms: [95, 110, 95], legs: [75]).MoveY("Body", -0.12))
            .While(CharacterAnimations.IdleStatic, new MotionClip("Still"));

    /// <summary>A pose whose arms and legs are given in degrees outwards.</summary>
    private static MotionClip Pose(string name, float seconds, double[] arms, double[] legs)
    {
        var pose = new MotionClip(name, seconds).Looping().Squash("Tummy", 1, 1.04, 1);
        foreach (var (side, outwards) in ((string, int)[])[("Left", -1), ("Right", 1)])
        {
            pose.Turn($"{side}Arm", [.. arms.Select(angle => (ClipKey)(angle * outwards))]);
            pose.Turn($"{side}Leg", [.. legs.Select(angle => (ClipKey)(angle * outwards))]);
        }
        return pose;
    }
}
