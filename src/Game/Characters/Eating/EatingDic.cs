/*
 * Maps the name of a mouth to the food types it accepts. MouthEater looks its own node name up
 * here when it is created, and a name without an entry leaves that mouth with an empty list, so it
 * refuses all food. The lists are built from two shared groups, to which an entry adds its own
 * extras.
 */
using static Marrowvale.Game.Characters.FoodType;

namespace Marrowvale.Game.Characters;

/// <summary>Who likes what: the kinds of food that a mouth takes, by the name of the mouth's node.</summary>
public static class EatingDic
{
    /// <summary>
    /// Also the key that MouthEater.SetAsMagicMouth reads with the plain indexer, which throws if
    /// the entry is missing.
    /// </summary>
    public const string MagicEater = "MagicEater";

    /// <summary>
    /// Static initialisers run in textual order, so this must stay above PeoplesFood, and both
    /// above FoodLiked; otherwise a spread would read a null array.
    /// </summary>
    private static readonly FoodType[] Produce =
    [
        Fruit1,
        KriauseObuolysVynuoge,
        Vegetable1,
        SalotaMorka,
        BrokolisMoliugas,
        KukuruzasKalafioras,
    ];
    /// <summary>
    /// The six kinds of Produce plus five more make eleven; PigEater, for instance, adds Grain and
    /// MagicPineCone and ends with thirteen.
    /// </summary>
    private static readonly FoodType[] PeoplesFood =
    [
        .. Produce,
        CoockedComplexFood,
        CoockedMeat,
        RawFish,
        Species,
        SpecificFruit,
    ];

    /// <summary>
    /// Mouths keep a reference to the list found here, not a copy, so changing a list at run time
    /// changes every mouth that uses it.
    /// </summary>
    public static readonly Dictionary<string, List<FoodType>> FoodLiked = new()
    {
        ["CharacterEater"] = [.. PeoplesFood],
        ["GiantEater"] = [.. PeoplesFood],
        ["MiniDragonsEater"] = [.. PeoplesFood, Grain],
        ["HorseEater"] = [.. Produce, CoockedComplexFood, CoockedMeat, Grain, Species, Sienas, RawFish],
        ["DragonEater"] = [.. PeoplesFood, Kiausinis],
        ["BabyEater"] = [.. Produce, CoockedComplexFood, CoockedMeat, Grain, Sienas, RawFish, SpecificFruit],
        ["BirdsEater"] = [.. Produce, CoockedComplexFood, Grain, SpecificFruit],
        ["FlowersEater"] = [.. Produce, CoockedComplexFood, Species, SpecificFruit],
        ["BearEater"] = [CoockedMeat, RawFish],
        ["DogEater"] = [.. Produce, CoockedComplexFood, CoockedMeat, Species],
        ["CatEater"] = [.. Produce, CoockedMeat, RawFish],
        ["MonsterEater"] = [.. PeoplesFood],
        ["FairyEater"] = [.. Produce, CoockedComplexFood, RawFish, Species, SpecificFruit],
        ["DwarfEater"] = [.. Produce, CoockedComplexFood, RawFish, Species, SpecificFruit],
        ["BatEater"] = [CoockedComplexFood, CoockedMeat, RawFish, Species],
        ["GhostEater"] = [.. PeoplesFood, Tesla],
        ["HarpyEater"] = [.. PeoplesFood],
        ["PigEater"] = [.. PeoplesFood, Grain, MagicPineCone],
        ["CowEater"] = [Grain, Sienas],
        ["ChickenEater"] = [Fruit1, SpecificFruit, Grain, BrokolisMoliugas, KukuruzasKalafioras],
        ["SmallBirdEater"] = [Grain, BrokolisMoliugas, KukuruzasKalafioras, Worm],
        ["DuckEater"] = [Grain, BrokolisMoliugas, KukuruzasKalafioras, RawFish],
        ["ParrotEater"] = [Grain, BrokolisMoliugas, KukuruzasKalafioras, SpecificFruit, Worm],
        ["LamaEater"] = [Grain, Sienas, KriauseObuolysVynuoge, SalotaMorka, BrokolisMoliugas],
        ["SheepEater"] = [Grain, Sienas, KriauseObuolysVynuoge, SalotaMorka, BrokolisMoliugas],
        ["MushroomEater"] = [.. PeoplesFood, Grain, Sienas, MagicPineCone],
        ["EagrifEater"] = [CoockedMeat, RawFish],
        [MagicEater] = [.. PeoplesFood],
        ["BigDragonEater"] = [.. PeoplesFood, Grain, Tesla, Sienas],
        ["MouseEater"] = [.. PeoplesFood, Grain, Sienas],
        ["SpiderEater"] = [.. PeoplesFood, Grain, Sienas],
        ["SnakeEater"] = [.. PeoplesFood, Kiausinis, Grain, Sienas],
        ["PuffyEater"] = [.. PeoplesFood, Grain, Sienas],
    };
}
