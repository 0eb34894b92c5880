/*
 * Builds the island's beach and returns its floor, to which PlaygroundIsland.Build then attaches
 * the ball game wing. AddTo makes the shore first, since everything else is placed on its named
 * props and spots, and leaves the dragon slide to AddSlide.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The dragons' beach: a slide that giggles, a sand pit and a ball court under the volcano.</summary>
internal static class PlaygroundShore
{
    public static Floor AddTo(Island island)
    {
        // Each swing of the wing and head ends at 0, where it began, so a repeat shows no jump.
        var shore = island.AddShore(
            nameof(DragonPlayground),
            Soundscape.DragonPlayground,
            life => life.Turn("Wing", 0, 9, 0, 9, 0, 9, 0).Turn("Head", 0, -4, 3, 0)
        );
        shore["Fumes"].Steam().Node.LocalScale = new(2, 2, 1);
        AddSlide(shore.Prop("Slide"));
        shore
            .Prop("Hoop")
            .HoldsAnything(widest: 1)
            .SnapsWith(RovidavSounds.Goal, ParticleType.MagicDust)
            .Answers(
                new MotionClip("Swing", 1.2f).Wobble("", 3).Wobble("Basket", 12).Wobble("Net", 12),
                PickSounds.Hay
            );
        shore.DragonNest(at: shore.Mark(18.2f, -4.6f));
        shore.Put(Household.Plate, at: "PlateSpot").Holding(Food.Banana, "Spot");
        island.InTray(People.Redhead, People.Princess, People.Knight, People.Jester);
        return shore;
    }

    /// <summary>
    /// Wires the dragon as a slide: its head answers with a puff and a horn, and its body carries
    /// children down.
    /// </summary>
    private static void AddSlide(Prop dragon)
    {
        dragon.Part("Head").BurstsOnTouch(ParticleType.MagicDustRed, RovidavSounds.FunnyHorn);
        // Sliding is passed uncalled, because the end of its path depends on the landing place,
        // here 4.8 or 5.7. Its release event comes at 0.99 * 1.9 = 1.88 seconds, just before the
        // clip ends and holds its last pose.
        dragon.Touchable().SlidesDown(Sliding, landsAt: (4.8, 5.7));
        dragon
            .Stirs(new MotionClip("Giggle", 0.9f).Squash("Body", 1, 0.97, 1.02, 1).Turn("Wing", 0, 18, -6, 0))
            .LetsScroll();
    }

    /// <summary>A child slides down the tail, off its tip, and through the air to the sand in front.</summary>
    private static MotionClip Sliding(string name, double landsAt) =>
        new MotionClip(name, 1.9f)
            .Ending(ClipEnd.Hold)
            .MoveX("Slider", 0, (0.2, 0), (0.32, 0.4), (0.44, 0.96), (0.54, 1.46), (0.66, 2.2), (0.78, 3.2), landsAt)
            .MoveY("Slider", 0, (0.2, 0), (0.32, -0.34), (0.44, -1), (0.54, -1.82), (0.66, -2.4), (0.78, -2.64), -3.3)
            .Turn("Slider", 0, (0.25, 0), (0.45, -24), (0.6, -26), (0.78, 0), 0)
            .Event(0.99, nameof(AnimationKeyFramePass.KeyFrame), FrogSlide.ReleaseKey);
}
