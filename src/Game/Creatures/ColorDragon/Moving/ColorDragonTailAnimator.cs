namespace Marrowvale.Game.Creatures;

/// <summary>Swings a dragon's tail, a little out of step with its wings.</summary>
public class ColorDragonTailAnimator : ColorDragonSmallAnimator
{
    private const float Phase = 0.15f;

    public override void Play(string name)
    {
        name = SittingAs(CharacterAnimations.Idle, name);
        if (name != m_Animation)
        {
            base.Play(name);
            FlyClip?.NormalizedTime = Phase;
        }
    }

    public void SetFlyLength(float seconds) => FitFlyClip(seconds);
}
