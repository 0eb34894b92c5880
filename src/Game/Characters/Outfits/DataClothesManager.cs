namespace Marrowvale.Game.Characters;

/// <summary>The catalogue of outfits. Saves hold an outfit's index, so new ones go at the end.</summary>
public class DataClothesManager : DataObject
{
    public List<DataClothes> m_Clothes = [];

    /// <summary>The outfits as things to drag, found by name.</summary>
    public List<Template> m_ClothesList = [];
}
