namespace Marrowvale.Game.Characters;

/// <summary>The catalogues of garments. Saves hold a garment's index, so new ones go at the end.</summary>
public class DataConstructableClothesManager : DataObject
{
    public List<ConstructableBodyDataClothes> m_Body = [];
    public List<ConstructableHandsDataClothes> m_Hands = [];
    public List<ConstructableLegsDataClothes> m_Legs = [];
    public List<ConstructableScarfDataClothes> m_Scarfs = [];
    public List<ConstructableShoesDataClothes> m_Shoes = [];
}
