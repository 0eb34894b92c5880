namespace Marrowvale.Game.Characters;

/// <summary>An outfit of the catalogue, as worn and saved.</summary>
public class CharacterClothesMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public int ClothesId;

    public CharacterClothesMicroSaveData() { }

    public CharacterClothesMicroSaveData(int id) => ClothesId = id;

    public override bool Equivalent(CharacterClothesMicroSaveDataBase data) =>
        data is CharacterClothesMicroSaveData other && other.ClothesId == ClothesId;

    public override void ApplyClothes(CharacterClothes c) => ClothesManager.Instance.ApplyClothes(c, ClothesId);

    public override Node? CreateObject(Node destination)
    {
        var name = ClothesManager.Instance.GetNameById(ClothesId);
        return name.Length > 0 && ClothesManager.Instance.GetObjectByName(name) is { } item
            ? ObjectInstanceCreator.StaticCreateObject(item, destination.Position, Quat.Identity, 1)
            : null;
    }
}
