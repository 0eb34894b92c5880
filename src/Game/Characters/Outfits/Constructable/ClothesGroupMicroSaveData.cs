namespace Marrowvale.Game.Characters;

/// <summary>A set of garments with its hat, while nobody wears it.</summary>
public class ClothesGroupMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public string HatName = "";
    public int HatColor;
    public string FaceName = "";
    public int FaceColor;
    public ConstructableClothesMicroSaveData ConstructableClothes = new();
}
