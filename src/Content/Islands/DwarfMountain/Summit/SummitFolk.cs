/*
 * Makes the yeti, the eagle and the parrot as toys. The yeti is a figure drawn from a description,
 * while the two birds are put together step by step: character and face, decision and snapper,
 * then one clip player on "Model" that several components share. Clip names are what binds the
 * clips to the components that start them, so they come from shared constants. Perching, Hopping
 * and Bouncing serve both birds and need the same node names in each one's art.
 */
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The yeti, the eagle and the parrot.</summary>
[ToyBox]
internal static class SummitFolk
{
    /// <summary>
    /// The voice is a changed copy; Voice.Giant itself stays as it was.
    /// </summary>
    public static Figure Yeti() =>
        Figure.Of(new("Yeti", Voice.Giant with { Pitch = 125, Growl = 0.4 }, 1.1f) { Outfit = Outfit.YetiFur });

    public static Toy Eagle()
    {
        // This tag opens the griffin's nest to the eagle as well as the toadstool, since both
        // holders ask for it. The parrot, tagged as a figure, gets only the toadstool of these
        // two.
        var eagle = Toy.Of<EagleBehaviourModel>(BeastWords.Sheet["Eagle"]).Tagged(WingedBeasts.Tag);
        eagle.AddCharacter<CharacterBase>(new Voice(430, 0.7, Growl: 0.4), widthInTray: 2, scaleInTray: 0.95f);
        eagle.AddFace<EagleEmotions>("EagrifEater", ExpressionType.Open, ExpressionType.Eat, ExpressionType.Laugh);
        eagle.Add<EagleBehaviuorDecision>();
        eagle.Add<CharacterSnapper>();

        // The animator and the selectificator below are given this one player, so they act on the
        // same running clip.
        var body = eagle["Model"].Plays(Perching(), Gliding(), Hopping());
        eagle.Add(() => new EagleAnimator { m_Animation = body });
        eagle.Add(() => new FlipObjectDragger { m_Model = eagle["Model"] });
        eagle.Add(() => new AnimationBasedSelectificator { m_Animation = body });
        eagle
            .Part("Saddle")
            .AddSeat(
                Poses.Ride,
                () => new HarpyCharacterSH { m_AcceptGinats = false, m_Emotion = ExpressionType.Laugh }
            );
        // Only "Trunk" is the body that snaps, so the stretched neck and the wings do not decide
        // where the eagle is set down.
        eagle.Body(PhysicsBodyType.Snapper, "Trunk").Touchable();

        // The head has a body of its own, since the eagle stretches its neck in flight.
        var head = Bodies.Circle(eagle["Skull"], new(0, 0.35f), 0.55f, PhysicsBodyType.Click, eagle);
        head.Node.Add(() => new UpdateColliderWhenVisible { m_Body = head });
        return eagle.Stirs(Bouncing());
    }

    public static Toy Parrot()
    {
        var parrot = Toy.Of<PapugaBehaviourModel>(BeastWords.Sheet["Parrot"]).Tagged(Figure.Tag);
        parrot.AddCharacter<CharacterBase>(Voice.Critter with { Growl = 0.5 }, widthInTray: 1.6f, scaleInTray: 1);
        parrot.AddFace<CharacterEmotions>("ParrotEater");
        parrot.Add<PrimitiveCharacterBehaviourDecision>();
        parrot.Add<PrimitiveCharacterSnapper>();

        // Flying and being dragged look alike, so the clip is built once and copied under the
        // second name. The first name belongs to the placement model, which must find it among the
        // parrot's clips.
        var flying = Soaring(PapugaGravityPlacementModel.FlyingClip, 0.4f);
        var body = parrot["Model"].Plays(Perching(), flying, flying.Copy(CharacterAnimations.Dragging), Hopping());
        parrot.Add(() =>
            new PrimitiveCharacterAnimator { m_Animation = body, m_NormalAnimation = CharacterAnimations.Idle }
        );
        parrot.Add(() => new FlipObjectDragger { m_Model = parrot["Model"] });
        parrot.Add(() => new AnimationBasedSelectificator { m_Animation = body });
        parrot.Stirs(Bouncing());
        return parrot.Body(PhysicsBodyType.Snapper);
    }

    /// <summary>
    /// Two hops, 0.28 and then 0.18 high, touching down at 0.45 and 0.85 of the clip. They move
    /// "Model", while the looping clips move "Body" below it, so a bounce adds to the running clip
    /// instead of overriding it.
    /// </summary>
    private static MotionClip Bouncing() =>
        new MotionClip("Bounce", 0.9f).MoveY("Model", 0, (0.2, 0.28), (0.45, 0), (0.65, 0.18), (0.85, 0), 0);

    /// <summary>
    /// Each track ends on the value it began with, so the loop has no visible seam.
    /// </summary>
    private static MotionClip Perching() =>
        new MotionClip(CharacterAnimations.Idle, 5)
            .Looping()
            .Squash("Body", 1, 1.02, 1, 1.02, 1)
            .Turn("Head", 0, 0, 9, 9, 0, -7, -7, 0)
            .Sway("Tail", 6)
            .Flapping(3);

    /// <summary>The eagle lies on the air, so that its rider is seen down to the boots.</summary>
    private static MotionClip Gliding() =>
        new MotionClip(CharacterAnimations.Fly, 0.9f)
            .Looping()
            .MoveY("Body", 0.3, 0.18, 0.3)
            .Turn("Trunk", 62)
            .MoveX("Trunk", 0.58)
            .MoveY("Trunk", 0.57)
            .MoveX("Head", -0.55)
            .MoveY("Head", -0.07)
            .MoveX("Tail", 0.38)
            .MoveY("Tail", 0.4)
            .Turn("Tail", 6, 16, 6)
            .MoveX("RightWing", -0.2)
            .MoveY("RightWing", 0.08)
            .MoveZ("RightWing", -0.0015)
            .Turn("RightWing", 112, 34, 112)
            .MoveX("LeftWing", 0.31)
            .MoveY("LeftWing", 0.2)
            .Turn("LeftWing", -130, -70, -130);

    /// <summary>
    /// Lifts the body by no more than 0.1, in contrast to the eagle's glide, which also lays the
    /// trunk flat for a rider.
    /// </summary>
    private static MotionClip Soaring(string name, float seconds) =>
        new MotionClip(name, seconds)
            .Looping()
            .Flapping(34, raised: 82)
            .MoveY("Body", 0.1, 0, 0.1)
            .Turn("Tail", -14, -24, -14);

    /// <summary>
    /// Two hops to a loop. The head sways against the body, -10 to 8, which keeps it nearly level.
    /// </summary>
    private static MotionClip Hopping() =>
        new MotionClip(CharacterAnimations.Dancing, 0.8f)
            .Looping()
            .MoveY("Body", 0, 0.14, 0, 0.14, 0)
            .Sway("Body", 8)
            .Sway("Head", -10)
            .Flapping(22, raised: 30);
}
