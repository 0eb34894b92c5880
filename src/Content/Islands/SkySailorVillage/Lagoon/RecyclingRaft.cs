using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The otter's raft: five cans, a lamp over each, and a diamond behind the shutters.</summary>
internal static class RecyclingRaft
{
    public static void Furnish(Prop raft, WetPositionHub water)
    {
        raft.Add<RaftElevator>();
        var board = raft["Board"].Add<RaftTablo>(it => it.m_Lights = raft.All("Lamp"));
        var keeper = AddKeeper(raft, board, water);
        foreach (var kind in Enum.GetValues<TrashType>())
        {
            var can = raft.Part($"{kind}Can");
            can.AddHolder<RaftTrashCan>(it =>
                (it.m_TrashType, it.m_Index, it.m_Tablo, it.m_Emotions) = (kind, (int)kind, board, keeper)
            );
            can.Shakes(PickSounds.Metal, by: 7);
        }

        raft.Part("Board").Shakes(PickSounds.Wood, by: 4);
        raft.SeatsAbreast("LeftRoof", "RightRoof");
        raft["Source"]
            .Add<RaftAutoInstanceCreator>(it =>
            {
                it.m_PossibleObjectsToCreate = [.. LagoonToys.Trash.Select(Toys.Template)];
                (it.m_Hub, it.m_InitialScale) = (water, 1);
                it.m_BoatCapsule = (PhysicsCapsule)raft.AddBodies(LagoonWing.Area, "Hull")[0];
                it.m_PhysicsPolygons = [Shallows("Shallows1"), Shallows("Shallows2")];
            });

        PhysicsPolygon Shallows(string name) => (PhysicsPolygon)raft.AddBodies(LagoonWing.Area, name)[0];
    }

    private static RaftEmotions AddKeeper(Prop raft, RaftTablo board, WetPositionHub water)
    {
        var reveal = raft["Reveal"];
        var otter = raft.Part("Keeper");
        var keeper = otter.Add<RaftEmotions>(it =>
        {
            (it.m_Smile, it.m_Negative, it.m_Attention) = (raft["Smile"], raft["Frown"], raft["Alert"]);
            (it.m_Diamond, it.m_None, it.m_Hub, it.m_Tablo) = (reveal, raft["Calm"], water, board);
            (it.m_Template, it.m_DiamondRoot) = (Toys.Template(Diamonds.CutDiamond), raft["DiamondRoot"]);
            it.m_YesSounds = [VikingSounds.BabyYes1, VikingSounds.BabyYes2, VikingSounds.BabyYes3];
            it.m_NoSounds = [VikingSounds.BabyNo1, VikingSounds.BabyNo2, VikingSounds.BabyNo3];
        });
        otter.Shakes(VikingSounds.BabyYes1, by: 8);
        reveal.Add<RaftDiamond>(it =>
            (it.m_DiamondRoot, it.m_DropPlace, it.m_Emotions) = (raft["DiamondRoot"], raft["DropPlace"], keeper)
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
