using Marrowvale.Content.Characters;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Building;

internal static class SlideWords
{
    /// <summary>Who slides after another is so much further back, and their limbs don't mix.</summary>
    private const float Apart = 0.15f;

    /// <summary>Where riders leave the slide, so that nobody who comes down stands before their faces there.</summary>
    public const string End = "SlideEnd";

    /// <summary>Somebody who is put on it slides down, shouting, and lands on either side.</summary>
    /// <param name="slide">The prop.</param>
    /// <param name="sliding">The clip of a name that ends so far aside.</param>
    /// <param name="end">Where the slide ends, from where it begins.</param>
    /// <param name="landsAt">How far aside the left and the right way end.</param>
    /// <param name="before">How many others may be on their way down.</param>
    public static Prop SlidesDown(
        this Prop slide,
        Func<string, double, MotionClip> sliding,
        Vec2 end,
        (double Left, double Right) landsAt,
        int before = 0
    )
    {
        slide["Slider"].LocalPosition += Vec3.Forward * (before * Apart);
        if (before == 0)
        {
            slide.Root.MarkAt(End, slide["Slider"].Position + (Vec3)end);
        }
        slide.Add<AnimationKeyFramePass>();
        slide.AddSeat<FrogSlide>(
            Poses.Slide,
            seat =>
            {
                seat.m_Emotion = ExpressionType.Warcry;
                seat.m_Animation = slide.Root.CanPlay(
                    new MotionClip(seat.m_SlideAnimationIdle),
                    sliding(seat.m_SlideAnimationLeft, landsAt.Left),
                    sliding(seat.m_SlideAnimationRight, landsAt.Right)
                );
            }
        );
        return slide.SnapsWith(MountainSounds.Floor3.FrogSlide);
    }
}
