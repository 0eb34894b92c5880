namespace Marrowvale.Game.Kits;

/// <summary>The berth of the ship under construction. It is never left without a ship, if only one of ghosts.</summary>
public class ShipConstructorSH : SnapperHolder
{
    private const int SyncsAfterLoad = 10;

    private static readonly ShipViewType[] CreationOrder =
    [
        ShipViewType.Body,
        ShipViewType.Tail,
        ShipViewType.Baloon,
        ShipViewType.Wings,
    ];

    public ShipComposition m_Composition = null!;

    /// <summary>An empty ship root.</summary>
    public Template m_Source = null!;
    public ShipCompositorClutchSystem[] m_ClutchSystems = [];

    private int m_SyncsLeft;

    /// <summary>The island may have been entered on another floor, which ended the routine.</summary>
    public override void OnActivate() => StartRoutine(SyncAfterLoad());

    public override void PostLoad()
    {
        base.PostLoad();
        m_SyncsLeft = SyncsAfterLoad;
        StartRoutine(SyncAfterLoad());
    }

    public override int GetFreeSpotIndex(Snapper? snapper) =>
        base.GetFreeSpotIndex(snapper) is var free && free == NoSpot && IsEmptyOrTemplateOnly() ? 0 : free;

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        SyncClutchesToShip(editing: false, fast: false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, false);
        CreatePartsIfPossible();
        SyncClutchesToShip(editing: false, fast: false);
    }

    public override void Snap(Snapper snapper)
    {
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(true));
        if (GetAnySnappedSnapper() is { } old)
        {
            ShipCompositorObjectBehaviourModel.DropAll(old.Node);
            SceneObjectHelper.SafeDestroyObject(old.Node);
        }

        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, true);
    }

    /// <summary>Makes sure of a ship root, and of a part or a ghost of every type.</summary>
    public void CreatePartsIfPossible()
    {
        this.EnsureWork(m_Source);
        foreach (var type in CreationOrder)
        {
            RecreatePart(null, type, check: true);
        }
    }

    /// <summary>Puts a ghost into the slot of a type.</summary>
    /// <param name="old">The part that is leaving that slot; the ghost takes over what hangs on it.</param>
    /// <param name="type">Of the ghost.</param>
    /// <param name="check">Only if the ship has no part or ghost of the type.</param>
    public void RecreatePart(BehaviourModelBase? old, ShipViewType type, bool check)
    {
        var isThere = check && Array.Exists(GetAllBelow<ShipObjectType>(), part => part.m_Type == type);
        if (!isThere && DragonHouseManager.Instance.GetShipTemplate((int)type) is { } template)
        {
            this.AddGhost(template, old, m_Composition.GetCompositor());
        }
    }

    public void RemoveTemplateParts() => this.DropGhosts<ShipObjectType>();

    public bool IsEmptyOrTemplateOnly() => this.HasOnlyGhosts<ShipObjectType>();

    /// <summary>Sends the clutches to the ship. Outside the station, the hooks let a finished one go.</summary>
    public void SyncClutchesToShip(bool editing, bool fast)
    {
        var hooked = !IsEmptyOrTemplateOnly();
        Array.ForEach(m_ClutchSystems, system => system.SyncToShip(hooked, fast));
        if (!editing && m_Composition.IsCompleted())
        {
            Array.ForEach(m_ClutchSystems, system => system.SyncToInitial());
        }
    }

    public void SyncClutchesToShipInstant() => Array.ForEach(m_ClutchSystems, system => system.SyncToShipInstant());

    private IEnumerator SyncAfterLoad()
    {
        while (m_SyncsLeft > 0)
        {
            yield return Wait.EndOfFrame;
            m_SyncsLeft--;
            SyncClutchesToShip(editing: false, fast: false);
        }
    }
}

/// <summary>A mooring at which a built ship rests with its engine off.</summary>
public class ConstructableShipPassiveSnapperHolder : SnapperHolder
{
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, false);
    }

    public override void Snap(Snapper snapper)
    {
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(true));
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        ShipCompositorAnimatorBase.SetShipStatic(snapper, true);
    }
}

/// <summary>A ship's slot for its hull, which calls the station's clutches whenever the hull changes.</summary>
public class ShipCompositorBodySnapperHolder : CompositorSnapperHolder
{
    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        CallClutches();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        CallClutches();
    }

    private void CallClutches() =>
        (GetParentObject()?.Get<Snapper>()?.GetSnapperHolder() as ShipConstructorSH)?.SyncClutchesToShip(
            editing: true,
            fast: false
        );
}
