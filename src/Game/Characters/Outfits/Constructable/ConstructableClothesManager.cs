/*
 * Keeps the catalogues, templates, materials and colour tables of the clothes kit, and dresses
 * characters from them. A garment is known by its index within its kind: GetId and
 * GetIdByObjectName find that index, a ConstructableClothesMicroSaveData stores it, and
 * GetTemplate and ApplyClothes turn it back into a thing or into pictures on a skeleton. Dressing
 * fills the slots kind by kind, adds cuffs where there is art for them and finishes in Colour,
 * whose ClothesColoring components RemoveClothes later cleans and destroys. Callers reach the
 * manager through Instance, which OnCreate sets up.
 */
using Marrowvale.Game.Kits;
using Table = Marrowvale.Game.Characters.ConstructableClothesManagerColorType;

namespace Marrowvale.Game.Characters;

/// <summary>Holds the garments and colours of the clothes kit, and dresses characters in sets of them.</summary>
public class ConstructableClothesManager : ClothesManagerBase
{
    /// <summary>
    /// Null until OnCreate has run; the null! only quiets the compiler. Sets of clothes use it
    /// without a null check, so they can be put on or taken off only while the manager exists.
    /// </summary>
    public static ConstructableClothesManager Instance = null!;

    /// <summary>
    /// The ids in a set are positions in the lists of this object, so it must be assigned before
    /// any GetId call or dressing.
    /// </summary>
    public DataConstructableClothesManager m_Clothes = null!;

    /// <summary>Art drawn with one of these is recoloured through the result material of the same index.</summary>
    public Material[] m_SourceMaterial = [];
    /// <summary>
    /// Must be at least as long as m_SourceMaterial, since GetResultMaterial reads it at the
    /// source's index without checking the length.
    /// </summary>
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
    /// <summary>
    /// A garment needs the same position here as in m_Clothes.m_Legs: GetId reads the position from
    /// the catalogue, and GetTemplate uses it in this list. The other kinds work alike.
    /// </summary>
    public List<Template> m_LegsGo = [];
    public List<Template> m_ShoesGo = [];
    public List<Template> m_HandsGo = [];
    public List<Template> m_ScarfsGo = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>
    /// Picks the table first and then the entry, through Misc.Cyclic. Alt2 has no arm of its own
    /// and is served by the last one, as is Owl, which has no table: Owl with index 3 gives the
    /// same colour as Alt2 with index 3.
    /// </summary>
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

    /// <summary>
    /// Counts the main table alone, although the same index is also used for the other tables.
    /// </summary>
    public int GetColorsCount() => m_MainColor.Length;

    /// <summary>
    /// Scarf is served by the last arm, which also catches Hat, Face and Box. Those three have no
    /// list of garments here; their placeholders come from GetClothesTemplate.
    /// </summary>
    public Template GetTemplate(ClothesViewType t, int i) =>
        t switch
        {
            ClothesViewType.Body => Misc.Cyclic(m_BodiesGo, i),
            ClothesViewType.Legs => Misc.Cyclic(m_LegsGo, i),
            ClothesViewType.Shoes => Misc.Cyclic(m_ShoesGo, i),
            ClothesViewType.Hands => Misc.Cyclic(m_HandsGo, i),
            _ => Misc.Cyclic(m_ScarfsGo, i),
        };

    /// <summary>
    /// A part without a ClothesObjectType yields null, which equals no kind, so it is passed over.
    /// The first match wins, and the result is null if there is none.
    /// </summary>
    public Template? GetClothesTemplate(ClothesViewType t) =>
        m_ClothesParts.Find(part => part.Get<ClothesObjectType>()?.GetObjectType() == t);

    /// <summary>The material that recolours what is drawn with <paramref name="m"/>, or else that one itself.</summary>
    public Material GetResultMaterial(Material m) =>
        Array.LastIndexOf(m_SourceMaterial, m) is >= 0 and var pair ? m_ResultMaterial[pair] : m;

    /// <summary>
    /// Gives -1 for a garment that is not listed, the same value by which a set says that it has
    /// none. If an entry is listed twice, the higher index is returned.
    /// </summary>
    public int GetId(ConstructableBodyDataClothes? d) => m_Clothes.m_Body.LastIndexOf(d!);

    public int GetId(ConstructableHandsDataClothes? d) => m_Clothes.m_Hands.LastIndexOf(d!);

    public int GetId(ConstructableLegsDataClothes? d) => m_Clothes.m_Legs.LastIndexOf(d!);

    public int GetId(ConstructableScarfDataClothes? d) => m_Clothes.m_Scarfs.LastIndexOf(d!);

    public int GetId(ConstructableShoesDataClothes? d) => m_Clothes.m_Shoes.LastIndexOf(d!);

    /// <summary>A garment's index within its own kind, or -1.</summary>
    public int GetIdByObjectName(string n)
    {
        // The comparison below is exact, so the name must go through TruncateId before it can
        // match the name of a template.
        var name = RegistratorNamesAndIds.TruncateId(n);
        List<Template>[] kinds = [m_BodiesGo, m_LegsGo, m_HandsGo, m_ShoesGo, m_ScarfsGo];
        // A kind without the name gives -1, and the first result of 0 or more wins. The third
        // entry of m_ShoesGo gives -1, -1, -1, 2 and so 2. The explicit default matters, because a
        // plain FirstOrDefault would answer 0 on a miss, which is a real index. The result does
        // not tell which kind matched.
        return kinds.Select(kind => kind.FindIndex(part => part.Name == name)).FirstOrDefault(id => id >= 0, -1);
    }

    /// <summary>Puts on a set. The old top and trousers stay where the set has none.</summary>
    public void ApplyClothes(CharacterClothes c, ConstructableClothesMicroSaveData data) =>
        ForEachSkeleton(
            c,
            (skeleton, dwarf) =>
            {
                UnHideTransform(skeleton.m_BodyCoat);
                ClothesManager.Instance.DressSkirt(c, skeleton.m_Skirt.OrNull(), null);
                DressBody(skeleton, data, dwarf);
                DressLegs(skeleton, data);
                DressFeet(skeleton, data);
                DressHands(skeleton, data);
                DressNeck(skeleton, data);
            }
        );

    /// <summary>Takes the colours and the cuffs off; the pictures stay until the next outfit replaces them.</summary>
    public void RemoveClothes(CharacterClothes c, ConstructableClothesMicroSaveData data) =>
        c.Run<ClothesColoring>(colouring =>
        {
            // The set passed in is not consulted; what to undo is known from the ClothesColoring
            // components that Colour added.
            colouring.CleanTemps();
            colouring.CleanAfterColorify();
            colouring.Destroy();
        });

    private void DressBody(CharacterScelet s, ConstructableClothesMicroSaveData set, bool dwarf)
    {
        // With a BodyId of -1 or past the end of the list this finds null, and the method leaves
        // before it touches a slot or a colour.
        if (m_Clothes.m_Body.ElementAtOrDefault(set.BodyId) is not { } top)
        {
            return;
        }

        SetBreast(s, top.m_BreastSprite, top.m_UseNarrowBody);
        SetTransform(s.m_BodySprite2, top.m_BodyLower, top.m_LowerBodySprite, isDwarf: dwarf);
        SetLimb(s.m_ArmRightSprite1, s.m_ArmR1, top.m_ArmRight1, top.m_Arm1Sprite);
        SetLimb(s.m_ArmRightSprite2, s.m_ArmR2, top.m_ArmRight2, top.m_Arm2Sprite);
        // The left sleeve reuses the picture of the right one, so only this side is given the
        // mirror flag.
        SetLimb(s.m_ArmLeftSprite1, s.m_ArmL1, top.m_ArmLeft1, top.m_Arm1Sprite, top.m_MirrorSprites);
        SetLimb(s.m_ArmLeftSprite2, s.m_ArmL2, top.m_ArmLeft2, top.m_Arm2Sprite, top.m_MirrorSprites);
        Node?[] sleeves = [s.m_ArmRightSprite1, s.m_ArmRightSprite2, s.m_ArmLeftSprite1, s.m_ArmLeftSprite2];
        Colour(s, set.BodyModel, set.BodyColor, [.. sleeves, s.m_BodySprite2, s.m_BodySkin]);
    }

    private void DressLegs(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        if (m_Clothes.m_Legs.ElementAtOrDefault(set.LegsId) is not { } legs)
        {
            return;
        }

        SetLimb(s.m_LegRightSprite1, s.m_LegR1, legs.m_LegRight1, legs.m_Leg1Sprite);
        SetLimb(s.m_LegRightSprite2, s.m_LegR2, legs.m_LegRight2, legs.m_Leg2Sprite);
        SetLimb(s.m_LegLeftSprite1, s.m_LegL1, legs.m_LegLeft1, legs.m_Leg1Sprite, legs.m_MirrorSprites);
        SetLimb(s.m_LegLeftSprite2, s.m_LegL2, legs.m_LegLeft2, legs.m_Leg2Sprite, legs.m_MirrorSprites);
        Node?[] slots = [s.m_LegRightSprite1, s.m_LegRightSprite2, s.m_LegLeftSprite1, s.m_LegLeftSprite2];
        // One model and one index colour all four trouser slots, so both legs always match.
        Colour(s, set.LegsModel, set.LegsColor, slots);
    }

    private void DressFeet(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        if (m_Clothes.m_Shoes.ElementAtOrDefault(set.ShuesId) is not { } shoes)
        {
            // No shoes means bare feet, so the slot and the bone of each foot are unhidden. The
            // trousers' early return has no such step, since the old pair stays on.
            UnHideTransform(s.m_LegRightSprite3, s.m_LegR3);
            UnHideTransform(s.m_LegLeftSprite3, s.m_LegL3);
            return;
        }

        // This puts the shaft over the trousers without replacing their picture in the lower-leg
        // slot.
        var left = AddCuff(s.m_LegL2, shoes.m_LegLeft2, shoes.m_Leg2Sprite, shoes.m_MirrorSprites);
        var right = AddCuff(s.m_LegR2, shoes.m_LegRight2, shoes.m_Leg2Sprite, shoes.m_MirrorSprites);
        SetLimb(s.m_LegRightSprite3, s.m_LegR3, shoes.m_LegRight3, shoes.m_Leg3Sprite);
        SetLimb(s.m_LegLeftSprite3, s.m_LegL3, shoes.m_LegLeft3, shoes.m_Leg3Sprite, shoes.m_MirrorSprites);
        // The shafts travel apart from the slots because Colour must also record them as
        // temporary.
        Colour(s, set.ShoesModel, set.ShuesColor, [s.m_LegRightSprite3, s.m_LegLeftSprite3], left, right);
    }

    private void DressHands(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        if (m_Clothes.m_Hands.ElementAtOrDefault(set.HandsId) is not { } gloves)
        {
            UnHideTransform(s.m_ArmRightSprite3, s.m_ArmRHand);
            UnHideTransform(s.m_ArmLeftSprite3, s.m_ArmLHand);
            return;
        }

        var left = AddCuff(s.m_ArmL2, gloves.m_ArmLeft2, gloves.m_Arm2Sprite, gloves.m_MirrorSprites);
        var right = AddCuff(s.m_ArmR2, gloves.m_ArmRight2, gloves.m_Arm2Sprite, gloves.m_MirrorSprites);
        SetHand(s.m_ArmRightSprite3, s.m_ArmRHand, gloves.m_ArmRight3, gloves.m_Arm3Sprite);
        SetHand(s.m_ArmLeftSprite3, s.m_ArmLHand, gloves.m_ArmLeft3, gloves.m_Arm3Sprite);
        // Gloves and their cuffs share a single ClothesColoring. Either cuff may be null here, and
        // Colour skips it.
        Colour(s, set.HandsModel, set.HandsColor, [s.m_ArmRightSprite3, s.m_ArmLeftSprite3], left, right);
    }

    private void DressNeck(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        if (m_Clothes.m_Scarfs.ElementAtOrDefault(set.ScarfId) is not { } scarf)
        {
            UnHideTransform(s.m_BodySprite);
            return;
        }

        // The scarf uses the upper-body slot, which DressBody does not fill, so a top and a scarf
        // can be worn together.
        SetUpperBody(s, scarf.m_BodyParentPath, scarf.m_BodyUpper, scarf.m_UpperBodySprite);
        Colour(s, set.ScarfModel, set.ScarfColor, [s.m_BodySprite]);
    }

    /// <summary>Lays a cuff or a boot's shaft over a limb whose own slot is taken by the sleeve or the trousers.</summary>
    private Node? AddCuff(Node? limb, TransformStruct pose, Sprite? sprite, bool mirror)
    {
        // Many garments may have no cuff art, so a missing picture is an ordinary case and gives
        // null rather than an empty node.
        if (limb == null || sprite is null)
        {
            return null;
        }

        var cuff = new Node("Alt", limb) { Layer = limb.Layer };
        // The first source material is paired with the first result material, which is how the
        // cuff can be recoloured like the other art.
        cuff.Add(() => new SpriteView { Material = m_SourceMaterial.FirstOrDefault() });
        SetTransform(cuff, pose, sprite, mirror, limb);
        return cuff;
    }

    /// <summary>
    /// Runs once per garment put on, so each garment keeps its own model and index. A set with only
    /// a top and shoes calls it twice for each skeleton.
    /// </summary>
    private static void Colour(
        CharacterScelet skeleton,
        ClothesColoringModel? model,
        int index,
        Node?[] slots,
        params Node?[] cuffs
    )
    {
        var colouring = skeleton.Node.Add<ClothesColoring>();
        foreach (var cuff in cuffs.OfType<Node>())
        {
            colouring.AddForColorify(cuff);
            colouring.AddTempSprite(cuff);
        }

        // Unlike the cuffs, the slots are not filtered, so a slot that the skeleton lacks reaches
        // AddForColorify as null.
        Array.ForEach(slots, colouring.AddForColorify);
        colouring.SetColoringModel(model);
        // The index goes in last, once the nodes and the model it applies to are in place.
        colouring.SetColors(index);
    }
}

/// <summary>The kinds of parts of the clothes kit.</summary>
public enum ClothesViewType
{
    Body,
    Legs,
    Shoes,
    Scarf,
    Hands,
    /// <summary>
    /// Hat, Face and Box have no catalogue in m_Clothes and no id in a worn set;
    /// ClothesGroupMicroSaveData keeps hat and face by name.
    /// </summary>
    Hat,
    Face,
    Box,
}
