using Marrowvale.Game.Kits;
using Table = Marrowvale.Game.Characters.ConstructableClothesManagerColorType;

namespace Marrowvale.Game.Characters;

/// <summary>Holds the garments and colours of the clothes kit, and dresses characters in sets of them.</summary>
public partial class ConstructableClothesManager : ClothesManagerBase
{
    public static ConstructableClothesManager Instance = null!;

    public DataConstructableClothesManager m_Clothes = null!;

    /// <summary>Art drawn with one of these is recoloured through the result material of the same index.</summary>
    public Material[] m_SourceMaterial = [];
    public Material[] m_ResultMaterial = [];

    public Rgba[] m_MainColor = [];
    public Rgba[] m_Alt1Color = [];
    public Rgba[] m_Alt2Color = [];
    public Rgba[] m_GreenColor = [];
    public Rgba[] m_LamaColor = [];
    public Rgba[] m_SnowmanColor = [];
    public Rgba[] m_LegsHandsHats2 = [];
    public Rgba[] m_Shoes2 = [];
    public Rgba[] m_SecondHatStarsBubbles = [];
    public Rgba[] m_BoxBant2 = [];

    /// <summary>The kit's placeholder for each kind of part.</summary>
    public List<Template> m_ClothesParts = [];

    // The garments as things, index for index with the catalogues.
    public List<Template> m_BodiesGo = [];
    public List<Template> m_LegsGo = [];
    public List<Template> m_ShoesGo = [];
    public List<Template> m_HandsGo = [];
    public List<Template> m_ScarfsGo = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Rgba GetColor(Table t, int i) =>
        Misc.Cyclic(
            t switch
            {
                Table.Main => m_MainColor,
                Table.Alt1 => m_Alt1Color,
                Table.Green => m_GreenColor,
                Table.Lama => m_LamaColor,
                Table.Snowman => m_SnowmanColor,
                Table.LegsHandsHats2 => m_LegsHandsHats2,
                Table.Shoes2 => m_Shoes2,
                Table.SecondHatStarsBubbles => m_SecondHatStarsBubbles,
                Table.BoxBant2 => m_BoxBant2,
                _ => m_Alt2Color,
            },
            i
        );

    public int GetColorsCount() => m_MainColor.Length;

    public Template GetTemplate(ClothesViewType t, int i) =>
        t switch
        {
            ClothesViewType.Body => Misc.Cyclic(m_BodiesGo, i),
            ClothesViewType.Legs => Misc.Cyclic(m_LegsGo, i),
            ClothesViewType.Shoes => Misc.Cyclic(m_ShoesGo, i),
            ClothesViewType.Hands => Misc.Cyclic(m_HandsGo, i),
            _ => Misc.Cyclic(m_ScarfsGo, i),
        };

    public Template? GetClothesTemplate(ClothesViewType t) =>
        m_ClothesParts.Find(part => part.Get<ClothesObjectType>()?.GetObjectType() == t);

    /// <summary>The material that recolours what is drawn with <paramref name="m"/>, or else that one itself.</summary>
    public Material GetResultMaterial(Material m) =>
        Array.LastIndexOf(m_SourceMaterial, m) is >= 0 and var pair ? m_ResultMaterial[pair] : m;

    public int GetId(ConstructableBodyDataClothes? d) => m_Clothes.m_Body.LastIndexOf(d!);

    public int GetId(ConstructableHandsDataClothes? d) => m_Clothes.m_Hands.LastIndexOf(d!);

    public int GetId(ConstructableLegsDataClothes? d) => m_Clothes.m_Legs.LastIndexOf(d!);

    public int GetId(ConstructableScarfDataClothes? d) => m_Clothes.m_Scarfs.LastIndexOf(d!);

    public int GetId(ConstructableShoesDataClothes? d) => m_Clothes.m_Shoes.LastIndexOf(d!);

    /// <summary>A garment's index within its own kind, or -1.</summary>
    public int GetIdByObjectName(string n)
    {
        var name = RegistratorNamesAndIds.TruncateId(n);
        List<Template>[] kinds = [m_BodiesGo, m_LegsGo, m_HandsGo, m_ShoesGo, m_ScarfsGo];
        return kinds.Select(kind => kind.FindIndex(part => part.Name == name)).FirstOrDefault(id => id >= 0, -1);
    }
}
