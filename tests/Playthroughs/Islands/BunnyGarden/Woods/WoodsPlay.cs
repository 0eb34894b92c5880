namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;

/// <summary>What the wood's playthroughs share.</summary>
internal static class WoodsPlay
{
    public static Playtest Start(string lookingAt, int seed = 1)
    {
        var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0, seed: seed);
        play.ScrollTo(lookingAt);
        return play;
    }

    /// <summary>A point on the path in front of a thing.</summary>
    public static Vec2 Before(this Playtest play, string thing, float aside = 0) =>
        new(play.Find(thing).Position.X + aside, -4);

    public static void Await(this Playtest play, string animal, string state, float within = 30)
    {
        var node = play.Find(animal);
        play.RunUntil(() => node.State == state, within, $"{animal} is in {state}");
    }

    /// <summary>Rides up, saves there, and comes back. No animal may come along.</summary>
    public static void SaveUpstairs(this Playtest play, string animal)
    {
        var x = play.ViewCentre.X;
        play.RideToFloor(1);
        play.SaveNow();
        Assert.True(play.Find(animal).IsInside("Floor0"));
        play.JumpToFloor(0);
        play.LookAt(x);
        play.Run(0.1f);
        Assert.InRange(play.Find(animal).Position.Y, -5, 5);
    }
}
