/*
 * Turns a table of names into the parts of a dragon house. All makes a recipe for each name, and a
 * recipe calls Part, which builds the part from the drawing of that name and adds what its type or
 * drawing asks for. Bodies also get a bed with a bell from AddBed. DragonHouse reads the same
 * table for the station's tabs, so a name added to Names appears in both places, provided the
 * sheet has a drawing for it.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>What a dragon house is built from.</summary>
[ToyBox]
internal static class HouseParts
{
    /// <summary>
    /// The class that marks the paintable shapes in the drawings. DragonHouse looks for it too when
    /// it colours the station's pictures, so drawings and code must agree on it.
    /// </summary>
    public const string Paint = "paint";

    /// <summary>A dragon in bed lies a little way into the house, and so fits the doorway.</summary>
    private const float LodgerScale = 0.66f;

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

    /// <summary>
    /// The table is read here, but a part is built only when its recipe runs.
    /// </summary>
    public static IEnumerable<ToyRecipe> All() =>
        Names.SelectMany(type => type.Value.Select(name => new ToyRecipe(name, () => Part(name, type.Key))));

    /// <summary>
    /// Smoke and Hub are optional in a drawing: a part without them simply skips those steps. The
    /// type decides only the mark it carries and whether it gets a bed.
    /// </summary>
    private static KitPart Part(string name, DragonHouseViewType type)
    {
        var behaviour = typeof(DragonHouseCompositorObjectBehaviourModel);
        var part = new KitPart(Sheet[name], behaviour, CompositorClickPhysicsType.DragonsHouse, asMeshes: true)
            .Painted(Paint, CompositorObjectColorContainerType.HouseColor)
            .Painted("trim", CompositorObjectColorContainerType.HouseRandomizator);
        part.Add(() => new DragonHouseObjectType { m_Type = type });
        part.Find("Smoke")?.Steam().Stream(2.5).Carried();
        if (part.Find("Hub") is { } hub)
        {
            // The rotor is a sprite, so that it goes on turning when the rest is merged.
            Sheet["Rotor"].Show(hub).Plays(Liveliness.Every(2.2f).Spin("", -1));
        }
        if (type == DragonHouseViewType.Body)
        {
            AddBed(part);
        }
        return part;
    }

    /// <summary>
    /// Each body drawing needs a Bed with a Spot and a BellSpot inside it, because all of them are
    /// used without a check.
    /// </summary>
    private static void AddBed(KitPart body)
    {
        var den = body.Part("Bed");
        // Only width and height shrink to 0.66; depth stays 1, so the order of things in depth is
        // not squeezed.
        den["Spot"].LocalScale = new(LodgerScale, LodgerScale, 1);
        // The tag admits colour dragons, and the one state name is the clip they lie down with.
        var bed = den.AddHolder(
            () =>
                new HorseBedSHA { m_SnapTransformName = ColorDragons.HouseMark, m_Direction = HorseSnapDirection.Left },
            new DataSnapperHolderAnimation
            {
                m_StateName = [DragonClips.Lay],
                m_SnapTags = [ColorDragonCharacter.Tag],
                m_SnapSound = CastleSounds.Floor1.MattressSnap,
            }
        );
        bed.m_Eyes = CharacterEyesState.Closed;
        bed.m_SleepingZzz = true;
        bed.m_UnsnapRiderCharacter = true;

        // The bell is made after the bed because its call needs the finished holder: a ring is
        // meant for this bed and no other.
        var bell = Thing.On(den["BellSpot"], Sheet["HouseBell"]).Touchable();
        var ring = new MotionClip(ColorDragonSnapperHolderCall.RingClip, 1).Turn("Bell", 0, 28, -24, 16, -8, 0);
        bell.Add(() =>
            new ColorDragonSnapperHolderCall
            {
                m_SnapperHolder = bed,
                m_Graphics = bell["Graphics"],
                m_Animation = bell.Root.CanPlay(ring),
                m_SoundType = RovidavSounds.BellRing,
            }
        );
    }
}
