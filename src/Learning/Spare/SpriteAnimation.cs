namespace Brindle.SpriteAnimation;

// Silencers of a sound or a mascot that is quiet by then.

/// <summary>Puts the current mascot back to rest whenever it is switched on.</summary>
public class ResetAnimatorHandler : Component
{
    public override void OnActivate() => MascotAnimationHandler.ResetAnimator();
}
