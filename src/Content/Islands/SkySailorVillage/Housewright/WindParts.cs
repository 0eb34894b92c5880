/*
 * Makes a recipe for each name in Names, and Part builds the part from the drawing of that name.
 * What a part does is read from its drawing, so a new one needs a name and a drawing but no code
 * of its own. WindMachine offers the same names in its station.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The sticks, wheels and hangers that plug into the wind machine, and into each other.</summary>
[ToyBox]
internal static class WindParts
{
    /// <summary>The parts, in the order of the selector.</summary>
    public static readonly string[] Names =
    [
        "WindStick",
        "WindWhirler",
        "WindFork",
        "WindSails",
        "WindWheel",
        "WindGondola",
        "WindDaisy",
        "WindSpinner",
        "WindBird",
        "WindLampion",
    ];

    public static ArtSheet Sheet => VillageIsland.Sheet("Housewright/WindParts");

    public static IEnumerable<ToyRecipe> All() => Names.Select(name => new ToyRecipe(name, () => Part(name)));

    private static KitPart Part(string name)
    {
        var part = new KitPart(
            Sheet[name],
            typeof(CompositorObjectBehaviourModel),
            CompositorClickPhysicsType.DragonsHouse
        );
        part.Add<WindObjectType>();
        foreach (var piece in part.Art.Descendants())
        {
            // The checks are independent, so one piece may both spin and stay marked upright. A
            // piece with data-spin of 40 gets a WindRot with speed 40; one without a number gets
            // none.
            if (piece.Number("data-spin") is { } speed)
            {
                part.NodeOf(piece).Add(() => new WindRot { m_Speed = speed });
            }
            if (piece.HasClass("upright"))
            {
                part.NodeOf(piece).Add<WindKeep>();
            }
            if (piece.Name == "Grip")
            {
                part.AddKitBodies(PhysicsBodyType.Click, piece.Name);
            }
        }
        return part;
    }
}
