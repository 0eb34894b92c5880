namespace Marrowvale.Playing;

/// <summary>An island for tests only, with one of everything that a floor can have.</summary>
internal static class PracticeIsland
{
    public const string World = "Practice";

    /// <summary>A second one just like it, to sail to.</summary>
    public const string Twin = "PracticeTwin";

    /// <summary>Where the ground of the lowest floor ends at the top; its first 18 units are free.</summary>
    public const float GroundTop = -2.5f;

    /// <summary>Also makes templates of the toys that the workbench and the playthroughs bring along.</summary>
    public static void Install()
    {
        Island.Register(World, Build);
        Island.Register(Twin, Build);
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.GetName().Name is "Marrowvale.Playing" or "Marrowvale.Playthroughs")
            {
                Toys.Install(assembly);
            }
        }
    }

    public static ArtSheet Sheet(string name) => Art.Sheet(name, typeof(PracticeIsland).Assembly);

    private static void Build(Island island)
    {
        var meadow = island.AddFloor(Sheet("Practice/Meadow"));
        meadow.Put(PracticeToys.Plank, at: "OnTable");
        meadow.Sounds(Soundscape.Brook, at: "Pond");
        meadow
            .Prop("Chest")
            .Toggles(
                new MotionClip("Open", 0.4f).Turn("Lid", 0, 70),
                CastleSounds.DrawerOpen,
                CastleSounds.DrawerClose
            );
        meadow.Elevator("Lift", CastleSounds.ClosetScroll, DropSounds.Stone);

        island.AddFloor(Sheet("Practice/Hillside"));
        island.AddFloor(Sheet("Practice/Summit")).Put(PracticeToys.Floater, at: "FloaterSpot").Hovering();
        island.InTray(PracticeToys.Skittle);
    }
}
