using System.Text.Json;

namespace Marrowvale.Game.Characters;

/// <summary>What a magic animal looks like, and who it was. A negative index means white, or no such sprout.</summary>
public class MagicAnimalMicroSaveData : StateMicroSaveData
{
    public string NewTemplate = "";
    public string OldTemplate = "";

    /// <summary>Written by its declared class, and so without its fields; the two texts below carry those.</summary>
    public CharacterClothesMicroSaveDataBase? Clothes;
    public string ClothesType = "";
    public string ClothesJson = "";
    public string HeadName = "";
    public int Animal;
    public int Color;
    public int Head;
    public int Wing;
    public int Tail;
    public int Ear;

    public bool LooksLike(MagicAnimalMicroSaveData other) =>
        (NewTemplate, Color, Head, Wing, Tail, Ear)
        == (other.NewTemplate, other.Color, other.Head, other.Wing, other.Tail, other.Ear);

    public void PackClothes() =>
        (ClothesType, ClothesJson) = Clothes is null ? ("", "") : (Clothes.GetType().Name, RecordJson.Write(Clothes));

    public void UnpackClothes()
    {
        if (Clothes?.GetType() == typeof(CharacterClothesMicroSaveDataBase))
        {
            Clothes = null;
        }

        if (
            StateRecordTypes.Named(ClothesType) is not { } type
            || !type.IsSubclassOf(typeof(CharacterClothesMicroSaveDataBase))
        )
        {
            return;
        }

        try
        {
            Clothes = (CharacterClothesMicroSaveDataBase)RecordJson.Read(ClothesJson, type);
        }
        catch (JsonException)
        {
            // A lost outfit must not cost the animal its head and its way back.
            Log.Warning($"The clothes of {OldTemplate} cannot be read");
        }
    }
}
