namespace Marrowvale.Game.Foundation;

/// <summary>The tweens that place an object, so that code can find and stop whichever is running.</summary>
public abstract class TweenPositionBase : TweenOfNode;
