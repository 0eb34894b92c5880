namespace Marrowvale.Game.Foundation;

/// <summary>The tweens that size an object.</summary>
public abstract class TweenScaleBase : TweenOfNode;
