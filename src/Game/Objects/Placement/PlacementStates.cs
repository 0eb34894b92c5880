namespace Marrowvale.Game.Objects;

/// <summary>The names of the states that objects have in common; saves hold them as they stand.</summary>
public static class PlacementStates
{
    public const string InputDown = "InputDown";
    public const string PostDrag = "PostDrag";
    public const string MountSnap = "MountSnap";
    public const string Snap = "Snap";
    public const string SnapJumpIn = "SnapJumpIn";
    public const string UnMountForced = "UnMountForced";
    public const string ShrinkDestroy = "ShrinkDestroy";
    public const string SnowmanShrinkDestroy = "SnowmanShrinkDestroy";
    public const string IdleGround = "IdleGround";
    public const string IdlePool = "IdlePool";
    public const string IdleOcean = "IdleOcean";
    public const string IdleClouds = "IdleClouds";
    public const string IdleAfterSnap = "IdleAfterSnap";
    public const string IdleAfterMount = "IdleAfterMount";
    public const string Drop = "Drop";
    public const string Selector = "Selector";

    /// <summary>No table has this row, so switching to it just ends the current model.</summary>
    public const string Destruction = "Destruction_";
}
