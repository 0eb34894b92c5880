using Table = Marrowvale.Game.Characters.ConstructableClothesManagerColorType;

namespace Marrowvale.Game.Kits;

/// <summary>Says what kind of garment a part of the clothes kit is, and which tables colour it.</summary>
public class ClothesObjectType : CompositorObjectTypeBase
{
    public ClothesViewType m_Type;

    /// <summary>It is a ghost that only shows where a part goes.</summary>
    public bool m_Template;

    /// <summary>The thing that this part becomes in the gift box.</summary>
    public Template? m_TemplateObject;
    public Table Red = Table.Alt2;
    public Table Green = Table.Main;
    public Table Blue = Table.Alt1;

    public ClothesViewType GetObjectType() => m_Type;

    public override int GetObjectTypeInt() => (int)m_Type;

    public override bool IsTemplatePart() => m_Template;

    public string GetTemplateName() => m_TemplateObject?.Name ?? "";

    public ClothesColoringModel GetColorModel() => new(Red, Green, Blue);
}

/// <summary>Which colour table paints the red, the green and the blue of a garment's art.</summary>
public class ClothesColoringModel : StateMicroSaveData
{
    public Table Red;
    public Table Green;
    public Table Blue;

    public ClothesColoringModel() { }

    public ClothesColoringModel(Table red, Table green, Table blue)
    {
        Red = red;
        Green = green;
        Blue = blue;
    }
}
