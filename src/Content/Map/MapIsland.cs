using System.Globalization;
using Marrowvale.Content.Main;

namespace Marrowvale.Content.Map;

/// <summary>One island of the map: its drawing, where the ship enters it, and whether questions come first.</summary>
/// <param name="World">One of <see cref="Worlds"/>.</param>
/// <param name="Floors">The floors that have a level button; the ship lies at the first.</param>
/// <param name="AsksQuestions">Whether a run of questions stands before the voyage.</param>
/// <param name="ShipX">The camera's x on the floor at which the ship lies.</param>
internal sealed record MapIsland(string World, int[] Floors, bool AsksQuestions, float ShipX = MapIsland.LeftEnd)
{
    public const float LeftEnd = 8.89f;

    public static MapIsland[] All =>
        [
            new(Worlds.Oakhollow, [0, 1, 2], AsksQuestions: false, ShipX: 79.1f),
            new(Worlds.DwarfMountain, [0, 1, 2], AsksQuestions: true),
            new(Worlds.WitchHouse, [0, 1], AsksQuestions: true),
            new(Worlds.SkySailorVillage, [0, 1], AsksQuestions: false),
            new(Worlds.DragonPlayground, [0, 1], AsksQuestions: true),
            new(Worlds.SantasWorkshop, [2], AsksQuestions: false),
            new(Worlds.GiantsHarbour, [0], AsksQuestions: false),
            new(Worlds.BunnyGarden, [0, 1], AsksQuestions: true),
            new(Worlds.HalloweenMarket, [1], AsksQuestions: false),
        ];

    /// <summary>The name of the island's drawing, and of its marker in Sea.svg.</summary>
    public string Name => Worlds.LabelOf(World);

    public int Index => GameScene.WorldNames.ToList().IndexOf(World);

    public ArtSheet Sheet => Art.Sheet("Map/Islands/" + Name);

    public Vec2 Centre => Chart.Sheet["Islands/" + Name].SheetPosition;

    public Vec2 Mooring => Centre + Sheet["Mooring"].SheetPosition;

    /// <summary>The height of the moored ship, which is above zero where it comes in flying.</summary>
    public float MooringHeight =>
        float.Parse(Sheet["Mooring"].Attribute("data-height") ?? "0", CultureInfo.InvariantCulture)
        / Sprite.ArtPixelsPerUnit;

    /// <summary>The middle of the near shore.</summary>
    public Vec2 Beach => Centre.WithY(Rect.Around(Coast).Bottom);

    /// <summary>The edge of the land, on the chart.</summary>
    public Vec2[] Coast => Array.ConvertAll(Sheet.Root.OutlineOf("Coast"), point => Centre + point);
}
