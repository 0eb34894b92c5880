namespace Marrowvale.Game.Islands.Mountain.Playground.Hiding;

/// <summary>A plain holder meant for simple creatures, which keep their own motion in it.</summary>
public class PrimitiveAnimationSnapperHolder : SnapperHolder;
