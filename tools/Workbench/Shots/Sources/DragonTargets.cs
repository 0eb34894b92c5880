/*
 * Lists each of four poses with six looks. Show spawns a dragon on the practice world, applies
 * look, side and pose, runs the play and frames the dragon. Mixture works the look out from the
 * number alone, so a name gives the same dragon each time.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"dragon:POSE:N": colour dragons in each main animation, with every part in turn; odd ones face right.</summary>
internal sealed class DragonTargets : ITargetSource
{
    private const int Mixtures = 6;

    private static readonly Vec3 AboveTheIsland = new(0, 200);

    private static readonly string[] Poses =
    [
        CharacterAnimations.Idle,
        CharacterAnimations.Fly,
        DragonClips.Sit,
        DragonClips.Lay,
    ];

    public IEnumerable<Target> List() =>
        from pose in Poses
        from number in Enumerable.Range(0, Mixtures)
        select new Target($"dragon:{pose}:{number}", () => Show(pose, number));

    private static Staging Show(string pose, int number)
    {
        var play = Playtest.OnPractice();
        var dragon = Toys.Template(ColorDragons.ColorDragon).Spawn(AboveTheIsland, Quat.Identity);
        dragon.Get<ColorDragonCharacter>()!.ApplyState(Mixture(number).Record());
        dragon.Get<ColorDragonFlipDragger>()!.SetFlip(number % 2 == 1);
        dragon.Get<ColorDragonAnimator>()!.SetMainAnimation(pose);
        // Higher numbers run longer, from 0.9 seconds for 0 to 1.55 for 5, which catches the
        // dragons at different points of the same animation.
        play.Run(0.9f + 0.13f * number);
        // Set after the run, so that the picture does not depend on what the eyes did in the
        // meantime.
        dragon.Get<CharacterEyes>()!.SetAnimationState(CharacterEyesState.Opened);
        return Staging.Framed(play, dragon);
    }

    /// <summary>
    /// Numbers 0 to 2 are the ready looks, and higher ones mix them. For 4, From(0) is Petal,
    /// From(1) is Cinder and From(2) is Pickle, so Petal gives body and arms, Cinder neck and legs,
    /// Pickle tail, wings and horns; the hues are 8 and 4. For 5, the remainder brings 10 down to
    /// 1.
    /// </summary>
    private static DragonLook Mixture(int number)
    {
        DragonLook[] looks = [DragonLook.Pickle, DragonLook.Petal, DragonLook.Cinder];
        return number < looks.Length
            ? looks[number]
            : new(
                From(0).Body,
                From(1).Neck,
                From(2).Tail,
                From(1).Legs,
                From(0).Arms,
                From(2).Wings,
                number == 3 ? "Unicorn" : From(2).Horns,
                (DragonHue)(number * 2 % 9),
                (DragonHue)number
            );

        DragonLook From(int step) => looks[(number + step) % looks.Length];
    }
}
