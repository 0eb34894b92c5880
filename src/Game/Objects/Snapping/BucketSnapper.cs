namespace Marrowvale.Game.Objects;

/// <summary>A snapper that holders can tell from all others as a bucket's.</summary>
public class BucketSnapper : Snapper;
