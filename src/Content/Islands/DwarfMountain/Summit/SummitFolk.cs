using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The yeti, the eagle and the parrot.</summary>
[ToyBox]
internal static class SummitFolk
{
    public static Figure Yeti() =>
        Figure.Of(new("Yeti", Voice.Giant with { Pitch = 125, Growl = 0.4 }, 1.1f) { Outfit = Outfit.YetiFur });

    public static Toy Eagle()
    {
        var eagle = Toy.Of<EagleBehaviourModel>(BeastWords.Sheet["Eagle"]).Tagged(WingedBeasts.Tag);
        eagle.AddCharacter<CharacterBase>(new Voice(430, 0.7, Growl: 0.4), widthInTray: 2, scaleInTray: 0.95f);
        eagle.AddFace<EagleEmotions>("EagrifEater", ExpressionType.Open, ExpressionType.Eat, ExpressionType.Laugh);
        eagle.Add<EagleBehaviuorDecision>();
        eagle.Add<CharacterSnapper>();

        var body = eagle["Model"].Plays(Perching(), Soaring(CharacterAnimations.Fly, 0.9f), Hopping());
        eagle.Add<EagleAnimator>(animator => animator.m_Animation = body);
        eagle.Add<FlipObjectDragger>(dragger => dragger.m_Model = eagle["Model"]);
        eagle.Add<AnimationBasedSelectificator>(tray => tray.m_Animation = body);
        eagle
            .Part("Saddle")
            .AddSeat<HarpyCharacterSH>(
                Poses.Ride,
                saddle => (saddle.m_AcceptGinats, saddle.m_Emotion) = (false, ExpressionType.Laugh)
            );
        return eagle.Body(PhysicsBodyType.Snapper, "Trunk");
    }

    public static Toy Parrot()
    {
        var parrot = Toy.Of<PapugaBehaviourModel>(BeastWords.Sheet["Parrot"]).Tagged(Figure.Tag);
        parrot.AddCharacter<CharacterBase>(Voice.Critter with { Growl = 0.5 }, widthInTray: 1.6f, scaleInTray: 1);
        parrot.AddFace<CharacterEmotions>("ParrotEater");
        parrot.Add<PrimitiveCharacterBehaviourDecision>();
        parrot.Add<PrimitiveCharacterSnapper>();

        var flying = Soaring(PapugaGravityPlacementModel.FlyingClip, 0.4f);
        var body = parrot["Model"].Plays(Perching(), flying, flying.Copy(CharacterAnimations.Dragging), Hopping());
        parrot.Add<PrimitiveCharacterAnimator>(animator =>
            (animator.m_Animation, animator.m_NormalAnimation) = (body, CharacterAnimations.Idle)
        );
        parrot.Add<FlipObjectDragger>(dragger => dragger.m_Model = parrot["Model"]);
        parrot.Add<AnimationBasedSelectificator>(tray => tray.m_Animation = body);
        parrot.Stirs(
            new MotionClip("Bounce", 0.9f).MoveY("Model", 0, (0.2, 0.28), (0.45, 0), (0.65, 0.18), (0.85, 0), 0)
        );
        return parrot.Body(PhysicsBodyType.Snapper);
    }

    private static MotionClip Perching() =>
        new MotionClip(CharacterAnimations.Idle, 5)
            .Looping()
            .Squash("Body", 1, 1.02, 1, 1.02, 1)
            .Turn("Head", 0, 0, 9, 9, 0, -7, -7, 0)
            .Sway("Tail", 6)
            .Flapping(3);

    private static MotionClip Soaring(string name, float seconds) =>
        new MotionClip(name, seconds)
            .Looping()
            .Flapping(34, raised: 82)
            .MoveY("Body", 0.1, 0, 0.1)
            .Turn("Tail", -14, -24, -14);

    private static MotionClip Hopping() =>
        new MotionClip(CharacterAnimations.Dancing, 0.8f)
            .Looping()
            .MoveY("Body", 0, 0.14, 0, 0.14, 0)
            .Sway("Body", 8)
            .Sway("Head", -10)
            .Flapping(22, raised: 30);
}
