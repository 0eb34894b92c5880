/*
 * Builds a floating raft where trash goes into cans by type and a diamond comes out behind opening
 * shutters. Furnish makes the board of lamps first, then the keeper, which refers to the board,
 * and then the cans, which refer to both. The board, the keeper and the water's hub are single
 * instances handed to several components, so these must be wired in that order. The creator on the
 * source node gets the same hub as the keeper.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The otter's raft: five cans, a lamp over each, and a diamond behind the shutters.</summary>
internal static class RecyclingRaft
{
    public static void Furnish(Prop raft, WetPositionHub water)
    {
        raft.Add<RaftElevator>();
        var board = raft["Board"].Add(() => new RaftTablo { m_Lights = raft.All("Lamp") });
        var keeper = AddKeeper(raft, board, water);
        foreach (var kind in Enum.GetValues<TrashType>())
        {
            // The part's name comes from the enum value's name, so a new TrashType also needs a
            // drawn part called by that name plus Can, and its number goes to the can as m_Index.
            var can = raft.Part($"{kind}Can");
            can.AddHolder(() =>
                new RaftTrashCan
                {
                    m_TrashType = kind,
                    m_Index = (int)kind,
                    m_Tablo = board,
                    m_Emotions = keeper,
                }
            );
            can.Shakes(PickSounds.Metal, by: 7);
        }

        raft.Part("Board").Shakes(PickSounds.Wood, by: 4);
        raft.SeatsAbreast("LeftRoof", "RightRoof");
        raft["Source"]
            .Add(() =>
                new RaftAutoInstanceCreator
                {
                    m_PossibleObjectsToCreate = [.. LagoonToys.Trash.Select(Toys.Template)],
                    m_Hub = water,
                    m_InitialScale = 1,
                    m_BoatCapsule = (PhysicsCapsule)raft.AddBodies(LagoonWing.Area, "Hull")[0],
                    m_PhysicsPolygons = [Shallows("Shallows1"), Shallows("Shallows2")],
                }
            );

        // The first body is taken and cast, so the named area must give at least one body and that
        // one must be a polygon; the hull above must be a capsule in the same way.
        PhysicsPolygon Shallows(string name) => (PhysicsPolygon)raft.AddBodies(LagoonWing.Area, name)[0];
    }

    private static RaftEmotions AddKeeper(Prop raft, RaftTablo board, WetPositionHub water)
    {
        var reveal = raft["Reveal"];
        var otter = raft.Part("Keeper");
        var keeper = otter.Add(() =>
            new RaftEmotions
            {
                m_Smile = raft["Smile"],
                m_Negative = raft["Frown"],
                m_Attention = raft["Alert"],
                m_Diamond = reveal,
                m_None = raft["Calm"],
                m_Hub = water,
                m_Tablo = board,
                m_Template = Toys.Template(Diamonds.CutDiamond),
                m_DiamondRoot = raft["DiamondRoot"],
                m_YesSounds = [VikingSounds.BabyYes1, VikingSounds.BabyYes2, VikingSounds.BabyYes3],
                m_NoSounds = [VikingSounds.BabyNo1, VikingSounds.BabyNo2, VikingSounds.BabyNo3],
            }
        );
        otter.Shakes(VikingSounds.BabyYes1, by: 8);
        // RaftDiamond sits on the node that plays the reveal clip, because the clip's events name
        // its methods. Times are fractions of 3 seconds: the doors come at 0.06 s, and the drop
        // and the end both at 2.85 s, added in that order.
        reveal.Add(() =>
            new RaftDiamond
            {
                m_DiamondRoot = raft["DiamondRoot"],
                m_DropPlace = raft["DropPlace"],
                m_Emotions = keeper,
            }
        );
        raft["Hatch"].Then("Glitter").Sparkles().Stream(14).At(0, 0.5);

        // The board clears as the diamond drops, so that no save can hold both.
        reveal.Plays(
            new MotionClip("Reveal", 3)
                .ScaleX("Hatch", 0.05, (0.15, 1), 1)
                .Scale("Prize", 0.05, (0.15, 0.05), (0.4, 1.2), (0.5, 1), 1)
                .Event(0.02, nameof(RaftDiamond.Doors))
                .Event(0.2, nameof(RaftDiamond.Magis))
                .Event(0.95, nameof(RaftDiamond.DiamondDrop))
                .Event(0.95, nameof(RaftDiamond.DiamondEnd))
        );
        return keeper;
    }
}
