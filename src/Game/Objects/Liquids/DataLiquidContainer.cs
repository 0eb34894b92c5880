namespace Marrowvale.Game.Objects;

/// <summary>What a container is, which decides who may pour into whom.</summary>
public enum LiquidContainerType
{
    Mouth = 0,
    FoodSmallContainer = 1,
    FoodBigContainer = 2,
    FoodSourceContainer = 3,
    AnimalMouth = 4,
    MagicalWaterCan = 5,
}

/// <summary>Who drinks.</summary>
public enum LiquidDrinkerType
{
    Char = 0,
    Animal = 1,
}

/// <summary>How much a container holds, and what it pours into and takes from.</summary>
public class DataLiquidContainer : DataObject
{
    /// <summary>The capacity in units; one unit pours in a second.</summary>
    public float m_MaxValue;
    public LiquidContainerType m_ContainerType;
    public List<LiquidContainerType> m_CanGiveTo = [];
    public List<LiquidContainerType> m_CanTakeFrom = [];
    public float m_GroundRotation;
    public List<LiquidDrinkerType> m_DontDrinkThisTypes = [];
    public bool m_RotateToTarget;
    public bool m_FlipToTarget;
}

/// <summary>The settings of a container that shows what is in it.</summary>
public class DataLiquidContainerVisual : DataLiquidContainer;
