namespace Marrowvale.Playthroughs.Islands.SkySailorVillage.Farm;

/// <summary>Places on the farm, and the interruptions that every sequence there has to survive.</summary>
internal static class FarmPlay
{
    public static Playtest Start() => Playtest.OnIsland(Worlds.SkySailorVillage);

    /// <summary>Free ground before the longhouse, outside the poultry yard.</summary>
    public static Vec2 Lawn(this Playtest play) => new(play.Find("Bench").Position.X + 1, -4);

    public static Vec2 InYard(this Playtest play, string coop) => new(play.Find(coop).Position.X, -3.6f);

    public static void GoUpAndDown(this Playtest play)
    {
        play.RideToFloor(1);
        play.SaveNow();
        play.Run(0.3f);
        play.RideToFloor(0);
    }

    public static float DistanceTo(this Node thing, Node other) => Vec2.Distance(thing.Position.XY, other.Position.XY);
}
