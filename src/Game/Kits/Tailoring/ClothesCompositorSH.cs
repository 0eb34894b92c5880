/*
 * Keeps a mannequin on the stand and fills its gaps with ghosts. Loading, releasing a mannequin
 * and opening the station all lead to CreatePartsIfPossible, which ensures the mannequin and then
 * asks RecreatePart for each kind. A garment that is lifted off calls RecreatePart directly.
 */
using static Marrowvale.Game.Characters.ClothesViewType;

namespace Marrowvale.Game.Kits;

/// <summary>Holds the mannequin, and keeps a ghost wherever it lacks a garment.</summary>
public class ClothesCompositorSH : SnapperHolder
{
    private static readonly ClothesViewType[] CreationOrder = [Body, Legs, Shoes, Hands, Scarf, Hat, Box];

    public ClothesComposition m_Composition = null!;

    /// <summary>The mannequin.</summary>
    public Template m_Source = null!;
    public Template? m_Template;

    public override void PostLoad()
    {
        base.PostLoad();
        CreatePartsIfPossible();
    }

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var free = base.GetFreeSpotIndex(snapper);
        // Offers spot 0 although the base class finds none free, if IsEmptyOrTemplateOnly holds.
        // Snap then clears away the mannequin that occupies it.
        return free == NoSpot && IsEmptyOrTemplateOnly() ? 0 : free;
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        // Undoes the static state that SnapSilent sets, so that the released mannequin can move
        // again.
        ShipCompositorAnimatorBase.SetShipStatic(snapper, false);
        CreatePartsIfPossible();
    }

    public override void Snap(Snapper snapper)
    {
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(true));
        if (GetAnySnappedSnapper() is { } replaced)
        {
            ShipCompositorObjectBehaviourModel.DropAll(replaced.Node);
            SceneObjectHelper.SafeDestroyObject(replaced.Node);
        }

        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, true);
        snapper.Run<Clothes>(clothes => clothes.EnablePackedObject(false));
    }

    public void CreatePartsIfPossible()
    {
        this.EnsureWork(m_Source);
        Array.ForEach(CreationOrder, type => RecreatePart(null, type, check: true));
    }

    /// <summary>Puts a ghost on the mannequin.</summary>
    /// <param name="old">The part whose place it takes, if any.</param>
    /// <param name="type">Of the ghost.</param>
    /// <param name="check">Only if there is no part of that type yet.</param>
    public void RecreatePart(BehaviourModelBase? old, ClothesViewType type, bool check)
    {
        // With check, a ghost counts as present just like a real part. A lifted garment passes
        // false, since the search could still find that garment and no ghost would replace it.
        var isThere = check && Array.Exists(GetAllBelow<ClothesObjectType>(), part => part.m_Type == type);
        if (!isThere && ConstructableClothesManager.Instance.GetClothesTemplate(type) is { } template)
        {
            this.AddGhost(template, old, m_Composition.GetCompositor());
        }
    }

    public bool IsEmptyOrTemplateOnly() => this.HasOnlyGhosts<ShipObjectType>();

    public void RemoveTemplateParts() => this.DropGhosts<ShipObjectType>();
}
