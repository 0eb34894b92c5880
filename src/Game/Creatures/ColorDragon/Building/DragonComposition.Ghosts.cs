namespace Marrowvale.Game.Creatures;

// The ghosts, which show what is missing.
public partial class DragonComposition
{
    /// <summary>Horns go on a neck, which goes on a body.</summary>
    private const int DeepestGhost = 3;

    /// <summary>Puts a ghost in place of a part that is being lifted, or else into an empty slot of its type.</summary>
    public void RecreatePart(BehaviourModelBase? old, DragonViewType type)
    {
        // A part can be pulled from the selector before the dragon has come apart, and its slots must stay free.
        if (old != null && HoldsDragon)
        {
            return;
        }

        var ghost = CreateGhost(DragonHouseManager.Instance.GetColorDragonTemplate((int)type)!);
        var slot = SlotFor(ghost, prev => prev == null || old == null || prev.Node == old.Node);
        if (slot == null)
        {
            SceneObjectHelper.SafeDestroyObject(ghost.Node);
            return;
        }

        var lifted = slot.GetAnySnappedSnapper();
        slot.FastSnap(ghost);
        if (lifted != null)
        {
            CompositorSnapperHolder.ExchangeParts(lifted, ghost);
        }
    }

    /// <summary>Fills every empty slot with a ghost.</summary>
    public void CreateTemplateParts()
    {
        var waiting = DragonHouseManager.Instance.GetColorDragonTemplates().ToList();
        for (var pass = 0; pass < DeepestGhost; pass++)
        {
            waiting.RemoveAll(TryAddGhost);
        }
    }

    public void DestroyTemplateParts()
    {
        foreach (var ghost in Ghosts())
        {
            ghost.Run<BehaviourModelBase>(model => model.CreatePlacementModel(PlacementStates.PostDrag));
        }
    }

    private DragonObjectType[] Ghosts() =>
        Array.FindAll(GetAllBelow<DragonObjectType>(), part => part.IsTemplatePart());

    private void CreateMissingGhosts()
    {
        for (var type = DragonViewType.Body; type < DragonViewType.Undefined; type++)
        {
            if (GetAllBelow<DragonObjectType>().All(part => part.m_Type != type))
            {
                RecreatePart(null, type);
            }
        }
    }

    private bool TryAddGhost(Template template)
    {
        var ghost = CreateGhost(template);
        if (SlotFor(ghost, prev => prev == null) is not { } slot)
        {
            SceneObjectHelper.SafeDestroyObject(ghost.Node);
            return false;
        }

        slot.FastSnap(ghost);
        return true;
    }

    private Snapper CreateGhost(Template template)
    {
        var ghost = Create(template);
        ghost.Get<CompositorObjectBehaviourModel>()!.SetCompositor(m_Compositor);
        return ghost.Get<Snapper>()!;
    }

    private CompositorSnapperHolder? SlotFor(Snapper ghost, Predicate<Snapper?> mayReplace) =>
        Array.Find(
            GetAllBelow<CompositorSnapperHolder>(),
            slot => mayReplace(slot.GetAnySnappedSnapper()) && slot.CanSnap(ghost) && ghost.CanBeSnapped(slot)
        );
}
