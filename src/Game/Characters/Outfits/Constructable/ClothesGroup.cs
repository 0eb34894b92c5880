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
