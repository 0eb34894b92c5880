namespace Marrowvale.Content.Islands.SkySailorVillage.Housewright;

/// <summary>What a dragon house is built from. Each group of its drawing is a part, of the type that its class names.</summary>
[ToyBox]
internal static class HouseParts
{
    public const string Paint = "paint";

    /// <summary>The parts of each type, in the order of the selector.</summary>
    public static readonly OrderedDictionary<DragonHouseViewType, string[]> Names = new()
    {
        [DragonHouseViewType.Body] = ["HouseLonghall", "HouseBarrel", "HouseToadstool", "HouseKeep"],
        [DragonHouseViewType.Window] = ["HousePorthole", "HouseShutters", "HouseHeart", "HouseStar", "HouseFlowerBox"],
        [DragonHouseViewType.Head] = ["HouseHornedHead", "HouseSleepyHead", "HouseFrilledHead", "HouseSailorHead"],
        [DragonHouseViewType.Tail] = ["HouseCurlyTail", "HouseFishTail", "HouseSpikyTail", "HouseLanternTail"],
        [DragonHouseViewType.Antena] = ["HousePennant", "HouseChimney", "HouseVane", "HouseBalloon"],
    };

    public static ArtSheet Sheet => VillageIsland.Sheet("Housewright/HouseParts");

    public static IEnumerable<ToyRecipe> All() =>
        Names.SelectMany(type => type.Value.Select(name => new ToyRecipe(name, () => Part(name, type.Key))));

    private static KitPart Part(string name, DragonHouseViewType type)
    {
        var behaviour = typeof(DragonHouseCompositorObjectBehaviourModel);
        var part = new KitPart(Sheet[name], behaviour, CompositorClickPhysicsType.DragonsHouse, asMeshes: true)
            .Painted(Paint, CompositorObjectColorContainerType.HouseColor)
            .Painted("trim", CompositorObjectColorContainerType.HouseRandomizator);
        part.Add<DragonHouseObjectType>(kind => kind.m_Type = type);
        part.Find("Smoke")?.Steam().Stream(2.5).Carried();
        if (part.Find("Hub") is { } hub)
        {
            // A sprite, so that it goes on turning when the rest is merged.
            Sheet["Rotor"].Show(hub).Plays(Liveliness.Every(2.2f).Spin("", -1));
        }
        if (type == DragonHouseViewType.Body)
        {
            AddBed(part);
        }
        return part;
    }

    private static void AddBed(KitPart body)
    {
        body.Part("Bed").AddBed<HorseBedSHA>(Poses.Lay);
    }
}
