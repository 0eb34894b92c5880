namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Orchard;

/// <summary>What the orchard's playthroughs share.</summary>
internal static class OrchardPlay
{
    public static void AwaitAll(this Playtest play, string animals, string state, float within = 20)
    {
        var nodes = play.FindAll(animals);
        Assert.NotEmpty(nodes);
        play.RunUntil(() => nodes.TrueForAll(node => node.State == state), within, $"every {animals} is in {state}");
    }

    /// <summary>The one of several that is nearest to a place.</summary>
    public static Node Nearest(this Playtest play, string things, string to) =>
        play.FindAll(things).MinBy(thing => thing.DistanceTo(play.Find(to).Position.XY))!;

    public static float DistanceTo(this Node node, Vec2 point) => Vec2.Distance(node.Position.XY, point);

    /// <summary>Lets go with a finger at rest, and does not wait for a landing that may never come.</summary>
    public static void Release(this Playtest play, Spot thing, Spot at)
    {
        play.Carry(thing, at);
        play.Run(0.1f);
        play.Lift();
    }

    /// <summary>A point over the path, so many units beside a thing.</summary>
    public static Vec2 Over(this Playtest play, string thing, float aside, float height) =>
        new(play.Find(thing).Position.X + aside, height);
}
