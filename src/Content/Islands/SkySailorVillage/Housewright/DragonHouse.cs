/*
 * Sets up the dragons' house, the station where it is rebuilt, and the house that a new game
 * starts with. AddTo places the house and its composition, then fills the station with a tab for
 * each type in HouseParts.Names and a picture for each part. The compose button ties the station
 * to the composition. BuildFirstHouse comes last, because it fills the slots and the colours of
 * the house made before.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The dragons' house on its landing, and the station in the sky to which it flies to be rebuilt.</summary>
internal static class DragonHouse
{
    private const float Zoom = 4.5f;

    /// <summary>The camera sets off when the house does.</summary>
    private const float CameraDelay = 0.5f;

    /// <summary>Where the house's doorstep is on the screen while the house is in the station.</summary>
    private const float StepHeight = -2.15f;

    private static DragonLook Lodger =>
        new("Plump", "Dainty", "Club", "Chunky", "Clawed", "Feather", "Unicorn", DragonHue.Blue, DragonHue.White);

    /// <summary>
    /// The floor's drawing has to offer HouseSpot, SkyOver-free HouseButtonSpot and
    /// HouseCameraPoint, since all three are looked up here by name.
    /// </summary>
    public static void AddTo(Floor wing)
    {
        var house = wing.Prop(HouseParts.Sheet["DragonHouse"], at: "HouseSpot").WithSlots();
        var composition = house.Add<DragonHouseComposition>();
        house["Merged"].Add<DragonHouseMeshMerge>();
        house.Answers(new MotionClip("Bounce", 0.8f).Squash("Merged", 1, 0.93, 1.05, 1), PickSounds.Wood).LetsScroll();

        var station = new Station<DragonHouseCompositor>(wing.Island, DragonHouseCompositor.GuiKey, Zoom);
        station.Compositor.m_CompositionDestination = station.AddDestination(StepHeight);
        station.Compositor.m_ToCompositorMoverDelay = CameraDelay;
        station.AddSwatches<CompositorColor>(KitTables.HouseColourCount);
        // Names is an ordered dictionary, so the tabs and the pictures in each row come in the
        // order written there.
        foreach (var (type, names) in HouseParts.Names)
        {
            var row = station.AddTab(
                HouseParts.Sheet[$"{type}Icon"],
                () => new DragonHouseViewButton { m_Type = type }
            );
            foreach (var name in names)
            {
                FollowColour(row.Offer(name, HouseParts.Sheet[name]), type);
            }
        }

        var button = wing.Prop(Station.Drawing["ComposeButton"], at: "HouseButtonSpot", name: "HouseButton");
        station.AddButton<DragonHouseComposeButton>(button, composition, wing["HouseCameraPoint"]);
        BuildFirstHouse(wing, house, composition);
    }

    /// <summary>
    /// Gives each paint view of a picture a component that knows the view and the type, so that the
    /// picture can take the colour of its own type and not of another.
    /// </summary>
    private static void FollowColour(Thing picture, DragonHouseViewType type)
    {
        foreach (var view in picture.ViewsOfClass(HouseParts.Paint))
        {
            view.Node.Add(() => new DragonHouseMaterialColor { m_Renderer = view, m_Type = type });
        }
        // The rotor is a drawing of its own, shown on the hub. Without this the picture of such a
        // part would lack it; here it stays still, while HouseParts.Part makes it spin.
        if (picture.Find("Hub") is { } hub)
        {
            HouseParts.Sheet["Rotor"].Show(hub);
        }
    }

    /// <summary>
    /// The slots named here belong to the longhall, not to the wing, and "Bed/Spot" is the bed that
    /// HouseParts adds to bodies. Another body would need the same slot names.
    /// </summary>
    private static void BuildFirstHouse(Floor wing, Prop house, DragonHouseComposition composition)
    {
        wing.Island.FirstState.Add("HouseLonghall", house["BodySlot"], wing)
            .Held()
            .Holding("HousePorthole", "WindowSlot1")
            .Holding("HousePorthole", "WindowSlot3")
            .Holding("HouseHornedHead", "HeadSlot")
            .Holding("HouseCurlyTail", "TailSlot")
            .Holding("HousePennant", "AntenaSlot")
            .Holding(
                nameof(ColorDragons.ColorDragon),
                "Bed/Spot",
                dragon => dragon.With<ColorDragonCharacter>(Lodger.Record())
            );
        // The two lists are read side by side: type 1 has 2, type 4 has 2. The numbers are not
        // places in HouseParts.Names, where all the parts hung above stand first with 0.
        wing.Island.FirstState.Set(
            composition,
            new ColorCompositionMicroSaaveData { Type = [0, 1, 2, 3, 4], Index = [0, 2, 3, 3, 2] }
        );
    }
}
