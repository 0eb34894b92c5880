namespace Marrowvale.Game.Props;

/// <summary>A plain holder meant for simple creatures, which keep their own motion in it.</summary>
public class PrimitiveAnimationSnapperHolder : SnapperHolder;
