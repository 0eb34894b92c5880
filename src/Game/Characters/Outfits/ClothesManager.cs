using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

/// <summary>Dresses characters in the outfits of the catalogue.</summary>
public class ClothesManager : ClothesManagerBase
{
    public const int UnknownId = int.MinValue;

    public static ClothesManager Instance = null!;

    public DataClothesManager m_Clothes = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>Puts on the outfit of an id; one that the catalogue lacks gives the first outfit.</summary>
    public void ApplyClothes(CharacterClothes c, int id)
    {
        var outfit = m_Clothes.m_Clothes.ElementAtOrDefault(id) ?? m_Clothes.m_Clothes[0];
        ForEachSkeleton(
            c,
            (skeleton, dwarf) =>
            {
                DressBody(skeleton, outfit, dwarf);
                DressLegs(skeleton, outfit);
                DressArms(skeleton, outfit);
                DressSkirt(c, skeleton.m_Skirt.OrNull(), outfit.m_SkirtSprite);
            }
        );
    }

    public string GetNameById(int id) => m_Clothes.m_Clothes.ElementAtOrDefault(id)?.m_ClothesName ?? "";

    public int GetIdByName(string name) =>
        m_Clothes.m_Clothes.FindIndex(outfit => outfit.m_ClothesName == name) is >= 0 and var id ? id : UnknownId;

    public Template? GetObjectByName(string cName) => m_Clothes.m_ClothesList.Find(item => item.Name == cName);

    private void DressBody(CharacterScelet s, DataClothes outfit, bool dwarf)
    {
        SetUpperBody(s, outfit.m_BodyParentPath, outfit.m_BodyUpper, outfit.m_UpperBodySprite);
        SetTransform(s.m_BodyCoat, outfit.m_Cape, outfit.m_CapeSprite);
        SetBreast(s, outfit.m_BreastSprite, outfit.m_UseNarrowBody);
        SetTransform(s.m_BodySprite2, outfit.m_BodyLower, outfit.m_LowerBodySprite, isDwarf: dwarf);
    }

    private static void DressLegs(CharacterScelet s, DataClothes outfit)
    {
        SetLimb(s.m_LegRightSprite1, s.m_LegR1, outfit.m_LegRight1, outfit.m_Leg1Sprite);
        SetLimb(s.m_LegRightSprite2, s.m_LegR2, outfit.m_LegRight2, outfit.m_Leg2Sprite);
        SetLimb(s.m_LegRightSprite3, s.m_LegR3, outfit.m_LegRight3, outfit.m_Leg3Sprite);
        SetLimb(s.m_LegLeftSprite1, s.m_LegL1, outfit.m_LegLeft1, outfit.m_Leg1Sprite, outfit.m_MirrorSprites);
        SetLimb(s.m_LegLeftSprite2, s.m_LegL2, outfit.m_LegLeft2, outfit.m_Leg2Sprite, outfit.m_MirrorSprites);
        SetLimb(s.m_LegLeftSprite3, s.m_LegL3, outfit.m_LegLeft3, outfit.m_Leg3Sprite, outfit.m_MirrorSprites);
    }

    private static void DressArms(CharacterScelet s, DataClothes outfit)
    {
        SetLimb(s.m_ArmRightSprite1, s.m_ArmR1, outfit.m_ArmRight1, outfit.m_Arm1Sprite);
        SetLimb(s.m_ArmRightSprite2, s.m_ArmR2, outfit.m_ArmRight2, outfit.m_Arm2Sprite);
        SetHand(s.m_ArmRightSprite3, s.m_ArmRHand, outfit.m_ArmRight3, outfit.m_Arm3Sprite);
        SetLimb(s.m_ArmLeftSprite1, s.m_ArmL1, outfit.m_ArmLeft1, outfit.m_Arm1Sprite, outfit.m_MirrorSprites);
        SetLimb(s.m_ArmLeftSprite2, s.m_ArmL2, outfit.m_ArmLeft2, outfit.m_Arm2Sprite, outfit.m_MirrorSprites);
        SetHand(s.m_ArmLeftSprite3, s.m_ArmLHand, outfit.m_ArmLeft3, outfit.m_Arm3Sprite);
    }

    public void DressSkirt(CharacterClothes c, Node? slot, Sprite? skirt)
    {
        slot?.SetActive(skirt is not null);
        var view = slot?.Get<MeshView>();
        if (view == null || skirt is null)
        {
            view?.Mesh = null;
            c.SetSkirtMeshAndMaterial(null, null);
            return;
        }

        var mesh = m_InitialMesh.Copy();
        var material = m_InitialMaterial.Copy();
        c.SetSkirtMeshAndMaterial(mesh, material);
        GetSpriteMinMaxUvs(skirt, out var min, out var max);
        mesh.Uvs = [.. mesh.Uvs.Select(uv => min + (max - min) * uv)];
        material.Texture = skirt.Texture;
        view.Material = material;
        view.Mesh = mesh;
    }
}

/// <summary>The catalogue of outfits. Saves hold an outfit's index, so new ones go at the end.</summary>
public class DataClothesManager : DataObject
{
    public List<DataClothes> m_Clothes = [];

    /// <summary>The outfits as things to drag, found by name.</summary>
    public List<Template> m_ClothesList = [];
}

/// <summary>One ready-made outfit: a pose and a picture for each slot of the skeleton. Both sides share pictures.</summary>
public class DataClothes : DataObject
{
    /// <summary>Also the name of the template of the outfit as a thing to drag.</summary>
    public string m_ClothesName = "";
    public bool m_UseNarrowBody;
    public bool m_MirrorSprites;

    public TransformStruct m_BodyUpper = OnBody();
    public TransformStruct m_BodyLower = OnBody();
    public TransformStruct m_Cape = OnBody();
    public TransformStruct m_ArmRight1 = OnArm(right: true);
    public TransformStruct m_ArmRight2 = OnArm(right: true);
    public TransformStruct m_ArmRight3 = OnArm(right: true);
    public TransformStruct m_ArmLeft1 = OnArm(right: false);
    public TransformStruct m_ArmLeft2 = OnArm(right: false);
    public TransformStruct m_ArmLeft3 = OnArm(right: false);
    public TransformStruct m_LegRight1 = OnLeg(right: true);
    public TransformStruct m_LegRight2 = OnLeg(right: true);
    public TransformStruct m_LegRight3 = OnLeg(right: true);
    public TransformStruct m_LegLeft1 = OnLeg(right: false);
    public TransformStruct m_LegLeft2 = OnLeg(right: false);
    public TransformStruct m_LegLeft3 = OnLeg(right: false);

    /// <summary>Laid over the torso, within its outline. Without it the torso is not drawn at all.</summary>
    public Sprite? m_BreastSprite;
    public Sprite? m_UpperBodySprite;
    public Sprite? m_CapeSprite;
    public Sprite? m_Arm1Sprite;
    public Sprite? m_Arm2Sprite;
    public Sprite? m_Arm3Sprite;

    /// <summary>The bone below "Scaler/Model/" to which the upper-body slot moves, if any.</summary>
    public string m_BodyParentPath = "";
    public Sprite? m_LowerBodySprite;
    public Sprite? m_Leg1Sprite;
    public Sprite? m_Leg2Sprite;
    public Sprite? m_Leg3Sprite;
    public Sprite? m_SkirtSprite;
}
