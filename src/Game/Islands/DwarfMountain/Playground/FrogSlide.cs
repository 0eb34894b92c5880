/*
 * A ride starts in Snap, or again in OnActivate if a rider is still seated, by blending the left
 * and right clips at random weights. The Release key frame then starts a routine that lets the
 * rider go at the end of the frame, and Release returns the slide to its idle clip. PreSave cuts a
 * ride short.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The water slide down a frog's tongue, which takes a different line every time and drops its rider at the end.</summary>
public class FrogSlide : SnapperHolderAnimation
{
    public const string ReleaseKey = "Release";

    private const string BeeSlide = "WaterSlider";

    public ClipPlayer m_Animation = null!;
    public string m_SlideAnimationLeft = "FrogSlideLeft";
    public string m_SlideAnimationRight = "FrogSlideRight";
    public string m_SlideAnimationIdle = "FrogSlideIdle";

    // A change of floor stops the clips before they let go, which would leave the rider stuck.
    public override void OnActivate()
    {
        if (GetAnySnappedSnapper() != null)
        {
            StartSliding();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(MountainSounds.Floor3.FrogSlideClick);
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        StartSliding();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(bee =>
        {
            // A negative result from Play means no slide clip for this bee, so it idles instead.
            if (bee.Play(BeeSlide) < 0)
            {
                bee.Play(CharacterAnimations.Idle);
            }
        });
        HorseSnapDirection.Left.Turn(snapper);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Animation.Play(m_SlideAnimationIdle);
        RestBees(snapper);
    }

    public override void AnimationKeyFrame(string key)
    {
        if (key == ReleaseKey && GetAnySnappedSnapper() != null)
        {
            // Two clips are blended, so the key may arrive more than once; stopping the earlier
            // routine leaves a single drop pending.
            StopAllRoutines();
            StartRoutine(DropRiderAfterFrame());
        }
    }

    public override void PreSave()
    {
        if (GetAnySnappedSnapper() is { } rider)
        {
            rider.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
            // Both clips are posed at 1 before the release, so that the rider is let go from there
            // and not from halfway down.
            m_Animation.Sample(m_SlideAnimationLeft, 1);
            m_Animation.Sample(m_SlideAnimationRight, 1);
            ForcedRelease(rider);
            rider.Run<BehaviourModelBase>(behaviour => behaviour.PreSave());
        }
        base.PreSave();
    }

    private void StartSliding()
    {
        // The weights add up to 1: a draw of 0.3 gives 0.3 left and 0.7 right.
        var leftwards = Rng.Range(0f, 1f);
        m_Animation.Stop();
        m_Animation.Rewind();
        m_Animation.Blend(m_SlideAnimationLeft, leftwards);
        m_Animation.Blend(m_SlideAnimationRight, 1 - leftwards);
    }

    private IEnumerator DropRiderAfterFrame()
    {
        yield return Wait.EndOfFrame;
        // Checked again, because the rider may have left while the routine waited.
        if (GetAnySnappedSnapper() is { } rider)
        {
            ForcedRelease(rider);
        }
    }
}
