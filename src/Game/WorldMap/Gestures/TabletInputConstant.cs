namespace Marrowvale.Game.WorldMap;

/// <summary>The values that stand for "no finger".</summary>
public static class TabletInputConstant
{
    public const int UndefinedIndex = -1;

    public static readonly Vec2 Unknown = new(-1000, -1000);

    /// <summary>Beyond any point of the screen.</summary>
    public static readonly Vec2 LimitVector = new(5000, 5000);
}
