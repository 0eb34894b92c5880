namespace Marrowvale.Game.Characters;

/// <summary>What a food is to a mouth, an oven and a pot. Its node also carries the tag <see cref="Tag"/>.</summary>
public class FoodParameters : Component
{
    public const string Tag = "Food";

    public bool m_CanBeBaked = true;
    public bool m_CanBeBoiled = true;
    public bool m_IsSpices;
    public List<FoodType> m_TypeOfFood = [];

    /// <summary>The colour of its crumbs.</summary>
    public Rgba m_Color = Rgba.Black;

    public virtual List<FoodType> GetFoodTypes() => m_TypeOfFood;
}

/// <summary>The kinds of food that mouths like or refuse.</summary>
public enum FoodType
{
    Vegetable1 = 0,
    Fruit1 = 1,
    CoockedMeat = 2,
    RawFish = 3,
    Grain = 4,

    /// <summary>Berries and fruit from far away.</summary>
    SpecificFruit = 5,

    /// <summary>Spices.</summary>
    Species = 6,

    /// <summary>Bread, cake and other dishes.</summary>
    CoockedComplexFood = 7,
    Unset0 = 8,

    /// <summary>Dough.</summary>
    Tesla = 9,
    Uneatable = 10,
    MagicPineCone = 11,

    /// <summary>Lettuce, carrot.</summary>
    SalotaMorka = 12,
    Unset1 = 13,

    /// <summary>Hay.</summary>
    Sienas = 14,

    /// <summary>Pear, apple, grapes.</summary>
    KriauseObuolysVynuoge = 15,

    /// <summary>Egg.</summary>
    Kiausinis = 16,

    /// <summary>Broccoli, pumpkin.</summary>
    BrokolisMoliugas = 17,

    /// <summary>Corn, cauliflower.</summary>
    KukuruzasKalafioras = 18,
    Worm = 19,
}
