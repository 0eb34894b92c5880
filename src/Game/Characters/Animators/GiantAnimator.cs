namespace Marrowvale.Game.Characters;

/// <summary>The animator of a giant, who has a way of his own of standing still.</summary>
public class GiantAnimator : CharacterAnimator
{
    public override void SetMainAnimation(string animation) =>
        base.SetMainAnimation(animation == "StaticIdle" ? CharacterAnimations.GiantStatic : animation);
}
