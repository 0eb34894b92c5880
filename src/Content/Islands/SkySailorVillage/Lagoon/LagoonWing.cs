using Marrowvale.Content.Islands.Castle;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The teal lagoon behind the beach: fishing from the jetty, the otter's raft, a sunken chest and the catapult.</summary>
internal static class LagoonWing
{
    /// <summary>The role of bodies that only outline a place.</summary>
    public const PhysicsBodyType Area = PhysicsBodyType.Others;

    public static ArtSheet Drawing => VillageIsland.Sheet("Lagoon/Lagoon");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Children);
        Angling.AddRod(wing.Place("FishingRod", at: "RodSpot"));
        // Things that fall on the jetty's ends go to its middle: there is no room behind the rod, and behind the
        // reindeer they would seem to hang on her antlers.
        foreach (var end in (string[])["JettyEnd", "JettyStart"])
        {
            Grounds.Lead(wing[end], wing.Art[end].Outline, wing["Jetty"].GetBelow<PolygonCollider>()!);
        }
        Angling.AddNet(wing.Place("DipNet", at: "NetSpot"));
        RecyclingRaft.Furnish(wing.Place("Raft", at: "RaftSpot"), wing.Things["InLagoon"].Get<WetPositionHub>()!);
        LagoonCatapult.AddTo(wing);
        wing.Heap("AmmunitionSpot", Food.Apple, Food.Corn, Food.Pear);
        Salvage.AddChains(wing);
        Beach.Furnish(wing);
    }

    public static Prop Place(this Floor wing, string name, string at)
    {
        var prop = wing.Prop(VillageIsland.Sheet("Lagoon/Props")[name], at);
        prop.SetMoving(prop.Art.Descendants());
        return prop;
    }

    public static MotionClip LeverPull() => new MotionClip("Pull", 0.4f).Turn("Handle", 25, -25);
}
