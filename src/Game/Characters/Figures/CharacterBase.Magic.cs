using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Characters;

// What a potion may do to a character. Whoever asks destroys the old object when a new one comes back.
public partial class CharacterBase
{
    public const string DefaultAnimal = "Magic_Ant";

    private const int NoClothes = -1;

    private MagicAnimalMicroSaveData? Spell => (this as MagicAnimalCharacter)?.GetData();

    /// <returns>The animal; null when this character cannot change, or is that very animal already.</returns>
    public DynamicObject? DoConvertToMagicAnimalIfPossible(MagicLiquidParameters p)
    {
        if (!Node.Has<DynamicObject>())
        {
            return null;
        }

        var record = DescribeAs(MagicAnimalManager.Instance.GetCharacterName(p.Type));
        record.Color = p.Color;
        record.Head = p.Head;
        record.Wing = p.Wings;
        record.Tail = p.Tail;
        record.Ear = p.Ears;
        return record.HeadName.Length == 0 || record.NewTemplate.Length == 0 || Spell?.LooksLike(record) == true
            ? null
            : MagicAnimalManager.Instance.ConvertToMagicAnimal(this, record);
    }

    public void DoConvertToMagicAnimalIfPossible()
    {
        if (Parameters?.m_HeadObject is null)
        {
            return;
        }

        var record = DescribeAs(DefaultAnimal);
        record.Clothes ??= new CharacterClothesMicroSaveData(NoClothes);
        MagicAnimalManager.Instance.ConvertToMagicAnimal(this, record);
    }

    public DynamicObject? DoConvertCharacterBackIfPossible() =>
        this is MagicAnimalCharacter animal ? MagicAnimalManager.Instance.ConvertBackToCharacter(animal) : null;

    /// <summary>An animal that changes again still remembers who it was at first.</summary>
    private MagicAnimalMicroSaveData DescribeAs(string animal)
    {
        var clothes = Spell?.Clothes;
        if (Spell is null)
        {
            RunChildsObjectScope<CharacterClothes>(worn => clothes = worn.m_ClothesData);
        }

        return new MagicAnimalMicroSaveData
        {
            NewTemplate = animal,
            OldTemplate = Spell?.OldTemplate ?? RegistratorNamesAndIds.TruncateId(Name),
            HeadName = Spell?.HeadName ?? Parameters?.m_HeadObject?.Name ?? "",
            Clothes = clothes,
        };
    }
}
