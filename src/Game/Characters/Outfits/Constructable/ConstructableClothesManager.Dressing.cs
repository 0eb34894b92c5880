/*
 * Dresses the skeletons of a character in a set from the clothes kit, and takes the colours and
 * cuffs off again. ApplyClothes hands each skeleton to five steps, one per kind of garment; a step
 * looks its garment up by id in m_Clothes, fills the slots and ends in Colour. Colour adds a
 * ClothesColoring to the skeleton's node, and RemoveClothes later works through these. An id
 * outside the catalogue, such as -1, means no garment: top and trousers are then left as they are,
 * while feet, hands and neck are unhidden.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Characters;

public partial class ConstructableClothesManager
{
    /// <summary>Puts on a set. The old top and trousers stay where the set has none.</summary>
    public void ApplyClothes(CharacterClothes c, ConstructableClothesMicroSaveData data) =>
        ForEachSkeleton(
            c,
            (skeleton, dwarf) =>
            {
                UnHideTransform(skeleton.m_BodyCoat);
                // A kit set has no skirt of its own, hence the null.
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
            // Destroy comes last because both clean-ups need what this component has recorded,
            // such as the cuffs from AddTempSprite.
            colouring.CleanTemps();
            colouring.CleanAfterColorify();
            colouring.Destroy();
        });

    /// <summary>
    /// Only this step needs the dwarf flag, which goes to SetTransform for the lower-body piece.
    /// </summary>
    private void DressBody(CharacterScelet s, ConstructableClothesMicroSaveData set, bool dwarf)
    {
        if (m_Clothes.m_Body.ElementAtOrDefault(set.BodyId) is not { } top)
        {
            return;
        }

        SetBreast(s, top.m_BreastSprite, top.m_UseNarrowBody);
        SetTransform(s.m_BodySprite2, top.m_BodyLower, top.m_LowerBodySprite, isDwarf: dwarf);
        SetLimb(s.m_ArmRightSprite1, s.m_ArmR1, top.m_ArmRight1, top.m_Arm1Sprite);
        SetLimb(s.m_ArmRightSprite2, s.m_ArmR2, top.m_ArmRight2, top.m_Arm2Sprite);
        SetLimb(s.m_ArmLeftSprite1, s.m_ArmL1, top.m_ArmLeft1, top.m_Arm1Sprite, top.m_MirrorSprites);
        SetLimb(s.m_ArmLeftSprite2, s.m_ArmL2, top.m_ArmLeft2, top.m_Arm2Sprite, top.m_MirrorSprites);
        Node?[] sleeves = [s.m_ArmRightSprite1, s.m_ArmRightSprite2, s.m_ArmLeftSprite1, s.m_ArmLeftSprite2];
        // Besides the five slots filled above, m_BodySkin is coloured too. The slot m_BodySprite
        // is left out because DressNeck fills and colours it.
        Colour(s, set.BodyModel, set.BodyColor, [.. sleeves, s.m_BodySprite2, s.m_BodySkin]);
    }

    private void DressLegs(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        // ElementAtOrDefault gives null for -1 and for an index past the end, so an unknown id
        // ends here instead of throwing.
        if (m_Clothes.m_Legs.ElementAtOrDefault(set.LegsId) is not { } legs)
        {
            return;
        }

        SetLimb(s.m_LegRightSprite1, s.m_LegR1, legs.m_LegRight1, legs.m_Leg1Sprite);
        SetLimb(s.m_LegRightSprite2, s.m_LegR2, legs.m_LegRight2, legs.m_Leg2Sprite);
        SetLimb(s.m_LegLeftSprite1, s.m_LegL1, legs.m_LegLeft1, legs.m_Leg1Sprite, legs.m_MirrorSprites);
        SetLimb(s.m_LegLeftSprite2, s.m_LegL2, legs.m_LegLeft2, legs.m_Leg2Sprite, legs.m_MirrorSprites);
        // The third pair of leg slots is missing here because DressFeet fills it, with the model
        // and colour of the shoes.
        Node?[] slots = [s.m_LegRightSprite1, s.m_LegRightSprite2, s.m_LegLeftSprite1, s.m_LegLeftSprite2];
        Colour(s, set.LegsModel, set.LegsColor, slots);
    }

    private void DressFeet(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        if (m_Clothes.m_Shoes.ElementAtOrDefault(set.ShuesId) is not { } shoes)
        {
            // Bare feet need a step of their own: without it, feet hidden under the last pair of
            // shoes would stay hidden.
            UnHideTransform(s.m_LegRightSprite3, s.m_LegR3);
            UnHideTransform(s.m_LegLeftSprite3, s.m_LegL3);
            return;
        }

        // The slot of the lower leg belongs to the trousers, so the shaft becomes an extra node on
        // the limb. The result is null when the shoes have no shaft picture.
        var left = AddCuff(s.m_LegL2, shoes.m_LegLeft2, shoes.m_Leg2Sprite, shoes.m_MirrorSprites);
        var right = AddCuff(s.m_LegR2, shoes.m_LegRight2, shoes.m_Leg2Sprite, shoes.m_MirrorSprites);
        SetLimb(s.m_LegRightSprite3, s.m_LegR3, shoes.m_LegRight3, shoes.m_Leg3Sprite);
        SetLimb(s.m_LegLeftSprite3, s.m_LegL3, shoes.m_LegLeft3, shoes.m_Leg3Sprite, shoes.m_MirrorSprites);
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
        // SetHand gets no mirror flag, so m_MirrorSprites affects only the cuffs of gloves.
        SetHand(s.m_ArmRightSprite3, s.m_ArmRHand, gloves.m_ArmRight3, gloves.m_Arm3Sprite);
        SetHand(s.m_ArmLeftSprite3, s.m_ArmLHand, gloves.m_ArmLeft3, gloves.m_Arm3Sprite);
        Colour(s, set.HandsModel, set.HandsColor, [s.m_ArmRightSprite3, s.m_ArmLeftSprite3], left, right);
    }

    private void DressNeck(CharacterScelet s, ConstructableClothesMicroSaveData set)
    {
        if (m_Clothes.m_Scarfs.ElementAtOrDefault(set.ScarfId) is not { } scarf)
        {
            UnHideTransform(s.m_BodySprite);
            return;
        }

        // The scarf may name another bone in m_BodyParentPath for the upper-body slot to move to.
        SetUpperBody(s, scarf.m_BodyParentPath, scarf.m_BodyUpper, scarf.m_UpperBodySprite);
        Colour(s, set.ScarfModel, set.ScarfColor, [s.m_BodySprite]);
    }

    /// <summary>Lays a cuff or a boot's shaft over a limb whose own slot is taken by the sleeve or the trousers.</summary>
    private Node? AddCuff(Node? limb, TransformStruct pose, Sprite? sprite, bool mirror)
    {
        if (limb == null || sprite is null)
        {
            return null;
        }

        var cuff = new Node("Alt", limb) { Layer = limb.Layer };
        // Using a source material gives the cuff a partner in m_ResultMaterial for recolouring.
        // With no source materials at all, the material is null.
        cuff.Add(() => new SpriteView { Material = m_SourceMaterial.FirstOrDefault() });
        SetTransform(cuff, pose, sprite, mirror, limb);
        return cuff;
    }

    private static void Colour(
        CharacterScelet skeleton,
        ClothesColoringModel? model,
        int index,
        Node?[] slots,
        params Node?[] cuffs
    )
    {
        var colouring = skeleton.Node.Add<ClothesColoring>();
        // Cuffs are registered twice, for colouring and as temporary nodes, so that RemoveClothes
        // can take them away. The slots belong to the skeleton and are only coloured. OfType drops
        // the nulls that AddCuff may return.
        foreach (var cuff in cuffs.OfType<Node>())
        {
            colouring.AddForColorify(cuff);
            colouring.AddTempSprite(cuff);
        }

        Array.ForEach(slots, colouring.AddForColorify);
        colouring.SetColoringModel(model);
        colouring.SetColors(index);
    }
}
