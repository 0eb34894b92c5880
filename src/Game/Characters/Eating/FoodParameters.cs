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
