namespace Marrowvale.Content.Wardrobe;

/// <summary>The outfits, each drawn under its name in Outfits.svg. Saves hold the number, so add new ones at the end.</summary>
internal enum Outfit
{
    PlayClothes,
    RoyalRobe,
    QueensGown,
    PrincessDress,
    PrincesSuit,
    KnightsArmour,
    CooksApron,
    SmithsApron,
    JestersMotley,
    WitchsDress,
    SailorsSuit,
    GrannysShawl,
    GrandpasVest,
    SunDress,
    DuckRomper,
    Dungarees,
    MinersJerkin,
    PumpkinSuit,
    SkeletonSuit,
    GhostSheet,
    SantasSuit,
    RedKnitDress,
    GoldKnitDress,
    TealKnitDress,
    YetiFur,
    RedKit,
    BlueKit,
    RefereesStripes,
}
