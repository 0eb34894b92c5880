using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Characters;

/// <summary>A set of clothes that the child made, as one thing to drag; its garments are objects snapped into it.</summary>
public class ClothesGroup : Clothes
{
    public const string TemplateName = "ConstructableClothesGroup";

    public ClothesGroupMicroSaveData m_Data = new();

    [Transient]
    public List<PhysicsBody> m_SlaveClickBodies = [];

    private ConstructableClothesMicroSaveData Set => m_Data.ConstructableClothes;

    public void SetData(ClothesGroupMicroSaveData data)
    {
        m_Data = data;
        ConstructClothes();
        PostCreate();
    }

    public void ConstructClothes() =>
        WithBothLooks(() =>
        {
            ConstructObject(ClothesViewType.Body, Set.BodyId, Set.BodyColor);
            ConstructObject(ClothesViewType.Legs, Set.LegsId, Set.LegsColor);
            ConstructObject(ClothesViewType.Hands, Set.HandsId, Set.HandsColor);
            ConstructObject(ClothesViewType.Shoes, Set.ShuesId, Set.ShuesColor);
            ConstructObject(ClothesViewType.Scarf, Set.ScarfId, Set.ScarfColor);
            if (!string.IsNullOrEmpty(m_Data.HatName))
            {
                ConstructObject(m_Data.HatName);
            }
        });

    public void ConstructObject(ClothesViewType type, int index, int colorIndex)
    {
        if (index >= 0)
        {
            ConstructObject(ConstructableClothesManager.Instance.GetTemplate(type, index).Name);
        }
    }

    public void ConstructObject(string n)
    {
        if (TemplatesManager.Instance.GetTemplate(n) is { } template)
        {
            StaticRun<Snapper>(ObjectInstanceCreator.StaticCreateObject(template, Vec3.Zero, Quat.Identity, 1), TakeIn);
        }
    }

    /// <summary>Colours the garments and the folded look, and makes a touch on any of them a touch on the set.</summary>
    public void PostCreate()
    {
        WithBothLooks(() =>
        {
            RunChilds<ClothesColoring>(Colour);
            RunChilds<PhysicsBody>(body => body.SetRoot(Node));
            TintFolded("Upper", Set.BodyColor);
            TintFolded("Lower", Set.LegsColor);
            CollectBodies();
        });

        // The garments' bodies are new, and would take touches around a folded set.
        EnablePackedObject(m_Packed);
    }

    public override StateMicroSaveData GetState() => m_Data;

    public override void ApplyState(StateMicroSaveData data) => m_Data = data as ClothesGroupMicroSaveData ?? m_Data;

    public override void PostLoad()
    {
        base.PostLoad();
        PostCreate();
    }

    public override void ApplyClothes(CharacterClothes characterClothes)
    {
        if (!characterClothes.ApplyClothes(Set, onGamePlay: true))
        {
            return;
        }

        m_PackedObject.SetActive(true);
        m_SuitParts.SetActive(true);
        RunChilds<HatMount>(hat => HandOver(hat, characterClothes));
        PostApplyClothes(characterClothes);
    }

    private void TakeIn(Snapper garment)
    {
        RunChilds<CompositorSnapperHolder>(holder =>
        {
            if (garment.GetSnapperHolder() == null && holder.CanSnapOwn(garment) && garment.CanBeSnapped(holder))
            {
                holder.FastSnap(garment);
            }
        });
        garment.RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.GetBodyType() == PhysicsBodyType.Click)
            {
                body.SetRoot(Node);
                m_SlaveClickBodies.Add(body);
            }
        });
    }

    private void Colour(ClothesColoring colouring)
    {
        var (model, index) = colouring.Get<ClothesObjectType>()?.GetObjectType() switch
        {
            ClothesViewType.Body => (Set.BodyModel, Set.BodyColor),
            ClothesViewType.Legs => (Set.LegsModel, Set.LegsColor),
            ClothesViewType.Shoes => (Set.ShoesModel, Set.ShuesColor),
            ClothesViewType.Scarf => (Set.ScarfModel, Set.ScarfColor),
            ClothesViewType.Hands => (Set.HandsModel, Set.HandsColor),
            ClothesViewType.Hat => (null, m_Data.HatColor),
            _ => (null, 0),
        };
        if (model is not null)
        {
            colouring.SetColoringModel(model);
        }

        colouring.SetColors(index);
        colouring.Run<ClothesGroupSingleObjectColor>(saved => saved.SetColorIndex(index));
    }

    private void TintFolded(string layer, int colour) =>
        FindInObject(Node, layer)
            ?.Get<SpriteView>()
            ?.Tint = ConstructableClothesManager.Instance.GetColor(ConstructableClothesManagerColorType.Main, colour);

    /// <summary>Makes the hat a thing of its own, on the wearer's head or else on the floor.</summary>
    private void HandOver(HatMount hat, CharacterClothes wearer)
    {
        hat.RunChilds<PhysicsBody>(body =>
        {
            body.SetRoot(hat.Node);
            body.EnableBy(true, this.HashKey());
        });
        hat.Get<Snapper>()?.m_SnapperHolderParent.OrNull()?.ReleaseForced();
        wearer.RunChildsObjectScope<HatTrigger>(head =>
        {
            if (!hat.IsMounted() && head.CanMount(hat))
            {
                head.Mount(hat);
            }
        });
        if (!hat.IsMounted())
        {
            SceneObjectHelper.ReleaseSM(hat);
        }
    }

    private void WithBothLooks(Action work)
    {
        var packed = m_PackedObject.IsActiveSelf;
        var unfolded = m_SuitParts.IsActiveSelf;
        m_PackedObject.SetActive(true);
        m_SuitParts.SetActive(true);
        work();
        m_PackedObject.SetActive(packed);
        m_SuitParts.SetActive(unfolded);
    }
}

/// <summary>A set of garments with its hat, while nobody wears it.</summary>
public class ClothesGroupMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public string HatName = "";
    public int HatColor;
    public string FaceName = "";
    public int FaceColor;
    public ConstructableClothesMicroSaveData ConstructableClothes = new();
}

/// <summary>A set of garments and their colours, as worn and saved. An id of -1 means none of that kind.</summary>
public class ConstructableClothesMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public int BodyId = -1;
    public int HandsId = -1;
    public int LegsId = -1;
    public int ScarfId = -1;
    public int ShuesId = -1;
    public int BodyColor;
    public ClothesColoringModel? BodyModel;
    public int HandsColor;
    public ClothesColoringModel? HandsModel;
    public int LegsColor;
    public ClothesColoringModel? LegsModel;
    public int ScarfColor;
    public ClothesColoringModel? ScarfModel;
    public int ShuesColor;
    public ClothesColoringModel? ShoesModel;

    public override void ApplyClothes(CharacterClothes c) => ConstructableClothesManager.Instance.ApplyClothes(c, this);

    public override void RemoveClothes(CharacterClothes c) =>
        ConstructableClothesManager.Instance.RemoveClothes(c, this);

    public override Node? CreateObject(Node destination)
    {
        if (TemplatesManager.Instance.GetTemplate(ClothesGroup.TemplateName) is not { } template)
        {
            return null;
        }

        var group = ObjectInstanceCreator.StaticCreateObject(template, destination.Position, Quat.Identity, 1);
        group.Get<ClothesGroup>()!.SetData(new ClothesGroupMicroSaveData { ConstructableClothes = this });
        return group;
    }
}

/// <summary>Saves the colour of one garment, so that a hat keeps it after leaving its set.</summary>
public class ClothesGroupSingleObjectColor : InteractableObject
{
    public int m_Index;

    public void SetColorIndex(int i)
    {
        m_Index = i;
        Refresh();
    }

    public void Refresh() => Run<ClothesColoring>(colouring => colouring.SetColors(m_Index));

    public override StateMicroSaveData GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetColorIndex(saved.ValueI);
        }
    }
}

/// <summary>The colour tables of the clothes kit; the same index gives colours that go together.</summary>
public enum ConstructableClothesManagerColorType
{
    Main,
    Alt1,
    Alt2,
    Green,
    Lama,
    Snowman,
    Owl,
    LegsHandsHats2,
    Shoes2,
    SecondHatStarsBubbles,
    BoxBant2,
}

/// <summary>The clothes in a gift box that has not been opened.</summary>
public class ConstructableBoxMicroSaveData : CharacterClothesMicroSaveDataBase
{
    public ClothesGroupMicroSaveData Clothes = new();
}

/// <summary>The contents of the clothes kit's gift box: one set of clothes, which grows out of it and drops.</summary>
public class ConstructableBoxEnity : GiftBoxEntity
{
    public ConstructableBoxMicroSaveData m_Data = new();

    public void SetData(ConstructableBoxMicroSaveData d) => m_Data = d;

    public override StateMicroSaveData GetState() => m_Data;

    public override void ApplyState(StateMicroSaveData data) =>
        m_Data = data as ConstructableBoxMicroSaveData ?? m_Data;

    public override Node[] Unpack(Node parent)
    {
        var set = TakeOut(TemplatesManager.Instance.GetTemplate(m_MainObject)!, parent);
        set.Get<ClothesGroup>()!.SetData(m_Data.Clothes);
        return [Drop(set)];
    }
}
