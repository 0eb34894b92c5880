namespace Marrowvale.Game.Creatures;

/// <summary>Beats a dragon's wings, which set the rhythm of its flight.</summary>
public class ColorDragonWingAnimator : ColorDragonSmallAnimator
{
    public override void Play(string name) => base.Play(SittingAs(CharacterAnimations.Idle, name));

    /// <returns>The seconds of one beat.</returns>
    public float SetFlySpeed(float speed)
    {
        FlyClip?.Speed = speed;
        return GetFlyAnimationLength() / speed;
    }

    public float GetFlyAnimationLength() => Player.LengthOf(CharacterAnimations.Fly);
}
