namespace Marrowvale.Playthroughs.Islands.Castle.Yard;

/// <summary>What the yard's playthroughs share.</summary>
internal static class YardPlay
{
    public static Playtest Start() => Playtest.OnIsland(Worlds.Oakhollow, floor: 0);

    /// <summary>A point on the free ground in front of a thing.</summary>
    public static Vec2 Before(this Playtest play, string thing, float aside = 0) =>
        new(play.Find(thing).Position.X + aside, -4.4f);

    public static void VisitUpstairs(this Playtest play)
    {
        play.JumpToFloor(1);
        play.Run(0.7f);
        play.JumpToFloor(0);
        play.Run(0.2f);
    }
}
