namespace Marrowvale.Game.Foundation.Tweens.Pose;

/// <summary>The tweens that size an object.</summary>
public abstract class TweenScaleBase : TweenOfNode;
