/*
 * Builds the sets of motion clips that OrchardFliers hands to Walks, one set for each kind of
 * body. The bee and the butterfly have clips of their own, while birds and waddlers share the
 * standing, pecking and laying clips and differ in how they run or fly. Clips are named by
 * constants of the game's classes, so behaviour and clips meet on the same names. Each read or
 * call makes new clips, so a change to one toy's set does not reach another's.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>How the orchard's birds and insects move. The first clip of each set is the one that it starts with.</summary>
internal static class FlierClips
{
    /// <summary>
    /// A bee starts with its run clip, in flight, where a bird starts standing. Its wings turn in
    /// opposite senses, 14 to -30 against -14 to 26, so that they beat as a pair. The still clip
    /// has no motion and is there to be found by its name.
    /// </summary>
    public static MotionClip[] Bee =>
        [
            new MotionClip(AnimalSteps.RunClip, 0.36f)
                .Looping()
                .Turn("Wing", 14, -30, 14, -30, 14)
                .Turn("FarWing", -14, 26, -14, 26, -14)
                .Bob("Pose", 0.02),
            new MotionClip(AnimalSteps.IdleClip, 0.8f)
                .Looping()
                .Turn("Pose", 8, 16, 8)
                .Squash("Coat", 1, 1.08, 1)
                .Turn("Wing", -30, -18, -30),
            new(BeeAnimatorSelectificator.StillClip),
        ];

    public static MotionClip[] Butterfly =>
        [
            new MotionClip(AnimalSteps.RunClip, 0.4f).Looping().ScaleX("Wings", 1, 0.35, 1).MoveY("Pose", 0, 0.07, 0),
            new MotionClip(AnimalSteps.IdleClip, 2.6f)
                .Looping()
                .ScaleX("Wings", 1, (0.5, 1), (0.7, 0.55), 1)
                .Sway("Head", 5),
        ];

    public static MotionClip[] Waddler =>
        [
            Standing(),
            new MotionClip(AnimalSteps.RunClip, 0.36f)
                .Looping()
                .Sway("Pose", 8)
                .MoveY("Pose", 0, 0.06, 0, 0.06, 0)
                .Sway("Feet", 24)
                .Turn("Wing", 10, 36, 10)
                .Sway("Tail", 14),
            Pecking(),
            Laying(),
        ];

    /// <param name="beat">The seconds of one wing beat.</param>
    /// <param name="facesUs">Whether the bird faces us. Its far wing then beats the other way round.</param>
    /// <param name="behind">How much further away than its place the bird is drawn in flight.</param>
    public static MotionClip[] Bird(float beat, bool facesUs, double behind = 0) =>
        [
            Standing(),
            new MotionClip(AnimalSteps.RunClip, beat)
                .Looping()
                .Turn("Wing", 105, 25, 105)
                .Turn("FarWing", facesUs ? -105 : 130, facesUs ? -25 : 55, facesUs ? -105 : 130)
                .Scale("Wing", 1.25)
                .Scale("FarWing", 1.25)
                .MoveY("Pose", 0, 0.07, 0)
                .MoveZ("Pose", behind)
                .Turn("Feet", facesUs ? 0 : 30)
                .Sway("Tail", 7),
            Pecking(),
            Laying(),
        ];

    private static MotionClip Standing() =>
        new MotionClip(AnimalSteps.IdleClip, 3.2f)
            .Looping()
            .Squash("Pose", 1, 1.03, 1, 1.03, 1)
            .Turn("Head", 0, (0.3, 0), (0.38, -10), (0.6, -10), (0.68, 4), 0)
            .Sway("Tail", 6);

    private static MotionClip Pecking() =>
        new MotionClip(ChickSteps.EatClip, 0.5f)
            .Looping()
            .Turn("Pose", 4, 20, 4)
            .Turn("Head", 0, 24, 0)
            .Turn("Tail", 0, 18, 0);

    /// <summary>
    /// The body stays squashed between 0.93 and 0.97 and does not return to 1, so the bird looks
    /// settled for the whole loop.
    /// </summary>
    private static MotionClip Laying() =>
        new MotionClip(FlierSteps.LayClip, 3.6f)
            .Looping()
            .Squash("Pose", 0.93, 0.97, 0.93)
            .Sway("Head", 5)
            .Turn("Wing", 4, 10, 4);
}
