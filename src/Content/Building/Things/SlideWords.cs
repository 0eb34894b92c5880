using Marrowvale.Content.Characters;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Building;

internal static class SlideWords
{
    /// <summary>A person who is put on the slide shouts, slides down and lands on either side.</summary>
    /// <param name="slide">The prop.</param>
    /// <param name="sliding">The clip of a name that ends so far aside.</param>
    /// <param name="landsAt">How far aside the left and the right way end.</param>
    public static Prop SlidesDown(
        this Prop slide,
        Func<string, double, MotionClip> sliding,
        (double Left, double Right) landsAt
    )
    {
        slide.Add<AnimationKeyFramePass>();
        slide.AddSeat(
            Poses.Slide,
            () =>
            {
                var seat = new FrogSlide { m_Emotion = ExpressionType.Warcry };
                seat.m_Animation = slide.Root.CanPlay(
                    new MotionClip(seat.m_SlideAnimationIdle),
                    sliding(seat.m_SlideAnimationLeft, landsAt.Left),
                    sliding(seat.m_SlideAnimationRight, landsAt.Right)
                );
                return seat;
            }
        );
        return slide.SnapsWith(MountainSounds.Floor3.FrogSlide);
    }
}
