using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The harpy: a girl down to the waist, and below it a bird with a saddle.</summary>
[ToyBox]
internal static class Harpies
{
    /// <summary>How much higher her hips are than those of somebody on legs.</summary>
    private const float Raised = 0.58f;
    private const float Crouch = -0.48f;
    private const float Beat = 0.7f;
    private const float InTray = 0.65f;
    private const float Length = 4.2f;
    private const float Overhang = 0.9f;

    /// <summary>The harpy stands so widely that both feet stay on a deck or a shelf.</summary>
    private const float Stance = 1.3f;

    public static Figure Harpy()
    {
        var harpy = Figure.Harpy(
            new("Harpy", Voice.Woman with { Pitch = 330, Pace = 1.3 }),
            PitchToys.Sheet["HarpyClothes"]
        );
        var bird = Thing.On(harpy["Scaler"], PitchToys.Sheet["HarpyBird"]);
        harpy["Model"].LocalPosition += Vec3.Up * Raised;

        // All of her is in front of her root, since the boards of a shelf would hide the rest.
        var behind = harpy.Root.Subtree().Max(node => node.Position.Z) - harpy.Root.Position.Z;
        harpy["Scaler"].LocalPosition += Vec3.Back * behind;

        // The bird makes her longer than a person, and it is all on one side.
        harpy.Data.m_ScaleInGUI = InTray;
        harpy.Data.m_WidthInGUI = Length * InTray;
        harpy.Data.m_PositionInGUICorrection = new(-Overhang * InTray, 0);

        // She perches on a seat with her feet, and all of her is in front of its back.
        var feet = harpy[Rig.SeatMark];
        feet.SetParent(bird);
        feet.LocalPosition = new(0.6f, 0.05f);
        feet.Position = feet.Position.WithZ(harpy.Root.Subtree().Max(node => node.Position.Z));

        // What is tied round an ankle goes on the bird's, since the girl's own legs are hidden.
        var ankle = harpy["LegTrigger"];
        ankle.SetParent(bird["Legs/FrontLeg"]);
        ankle.LocalPosition = new(0, -0.45f, -0.01f);

        harpy.Bottom.m_LeviathanHeight += Raised + 0.4f;
        harpy.Bottom.m_Width = Stance;
        (PhysicsBodyType, Node)[] roles = [(PhysicsBodyType.Click, harpy), (PhysicsBodyType.Snapper, harpy)];
        foreach (var (role, owner) in roles)
        {
            Bodies.Capsule(bird["Trunk"], new(0.2f, 0.85f), new(1.5f, 0.85f), 0.45f, role, owner);
        }

        // The tail, wings and legs are beyond the trunk's body, so they have their own for a finger.
        Bodies.Capsule(bird["Tail"], new(0.3f, 0.2f), new(0.9f, 0.45f), 0.65f, PhysicsBodyType.Click, harpy);
        Bodies.Capsule(bird["FarWing"], new(0.2f, 0.2f), new(0.85f, 1.1f), 0.4f, PhysicsBodyType.Click, harpy);
        Bodies.Capsule(bird["Trunk"], new(1.4f, 1.3f), new(2, 1.3f), 0.3f, PhysicsBodyType.Click, harpy);
        Bodies.Capsule(bird["NearWing"], new(0.3f, 0), new(1.2f, 0.1f), 0.35f, PhysicsBodyType.Click, harpy);
        Bodies.Capsule(bird["Legs"], new(0.3f, 0.35f), new(0.8f, 0.35f), 0.35f, PhysicsBodyType.Click, harpy);

        // Things that are let go on her wing's root, where nothing can lie, go into the hand beside it.
        var inner = harpy.Root.GetAllBelow<CharacterTriggerHand>().MaxBy(hand => hand.Node.Position.X)!;
        Bodies.Capsule(bird["Trunk"], new(0.8f, 1.5f), new(1.1f, 2.1f), 0.35f, PhysicsBodyType.MountHolder, inner.Node);

        bird.Part("Saddle")
            .AddSeat(
                Poses.Ride,
                () => new HarpyCharacterSH { m_AcceptGinats = false, m_Emotion = ExpressionType.Laugh }
            );
        var animator = harpy.Get<HarpyAnimator>();
        animator.m_BodyAnimator = harpy.Add(() =>
            new BodyAnimator { m_Animation = harpy["Scaler"].CanPlay(BodyClips()) }
        );
        animator.m_LegsAnimator = harpy.Add(() => new LegAnimator { m_Animation = bird["Legs"].CanPlay(LegClips()) });
        return harpy;
    }

    private static MotionClip[] BodyClips() =>
        [
            new MotionClip(Idle, 3).Looping().Sway("Tail", 5).Sway("NearWing", 3),
            new MotionClip(IdleStatic),
            new MotionClip(HarpyAnimator.Lay, 4)
                .Looping()
                .MoveY("Model", Crouch)
                .MoveY("Trunk", Crouch)
                .Sway("Tail", 3),
            new MotionClip(Fly, Beat)
                .Looping()
                .Bob("Model", 0.09)
                .Bob("Trunk", 0.09)
                .Turn("NearWing", 20, -55, 20)
                .Scale("NearWing", 1.2)
                .Turn("FarWing", 50, 0, 50)
                .Scale("FarWing", 1.3)
                .Sway("Tail", 9),
        ];

    private static MotionClip[] LegClips() =>
        [
            new MotionClip(Idle, 5).Looping().Turn("FrontLeg", 0, (0.8, 0), (0.85, -14), (0.9, 0), (0.95, -14), 0),
            new MotionClip(IdleStatic),
            new MotionClip(HarpyAnimator.Lay, 1)
                .Looping()
                .MoveY("", Crouch)
                .ScaleY("FrontLeg", 0.3)
                .ScaleY("BackLeg", 0.3),
            new MotionClip(Fly, Beat).Looping().Bob("", 0.09).Turn("FrontLeg", 45, 55, 45).Turn("BackLeg", 60, 50, 60),
            new MotionClip(Dancing, 0.8f).Looping().Turn("FrontLeg", 0, -35, 0, 0, 0).Turn("BackLeg", 0, 0, 0, 35, 0),
        ];
}
