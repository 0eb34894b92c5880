using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Characters;

public enum CharacterSize
{
    Small = 0,
    Normal = 1,
    Big = 2,
}

/// <summary>Marks an object as somebody: a person or animal that lives either in the world or in the tray.</summary>
public class CharacterBase : ObjectToGUIBase
{
    public const string DefaultAnimal = "Magic_Ant";

    private const int NoClothes = -1;

    private static readonly DataCharacterBase Defaults = new();

    public DataCharacterBase? Parameters => GetConvertedParameters<DataCharacterBase>();

    public CharacterSize GetCharacterSizeType() => CharacterSize.Normal;

    public override void ResetState()
    {
        base.ResetState();
        m_InGui = false;
    }

    public override float GetSelectionWidth() => (Parameters ?? Defaults).m_WidthInGUI;

    public override Vec3 GetSelectionScale(bool drag)
    {
        if (Parameters is null)
        {
            Log.Error("HIDDEN. CharacterBase params == null", "Target", Name);
        }

        var zoom = drag && CameraControll.Instance != null ? CameraControll.Instance.GetOrthoFinalScale() : 1;
        return Vec3.One * ((Parameters?.m_ScaleInGUI ?? 1) / zoom);
    }

    public override Vec3 GetSelectionCenter() =>
        (Parameters ?? Defaults).m_PositionInGUICorrection
        - (Get<ObjectBottom>()?.GetOffset(ObjectBottomType.Body) ?? Vec3.Zero) * GetSelectionScale(drag: false);

    public override Vec3 GetSelectionRotation() => Get<DynamicObject>()?.GetIdleRotation() ?? Vec3.Zero;

    public override bool CanObjctBeDragedInGui() => true;

    // What a potion may do to a character. Whoever asks destroys the old object when a new one comes back.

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

/// <summary>A character that never enters the tray.</summary>
public class CharacterNoGuiBase : CharacterBase
{
    public override void MoveObjectToGui() { }

    public override void MoveObjectToGame() { }
}
