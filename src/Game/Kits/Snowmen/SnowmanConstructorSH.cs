namespace Marrowvale.Game.Kits;

/// <summary>The station's stand, which always holds a snowman, if only the ghost of one.</summary>
public class SnowmanConstructorSH : SnapperHolder
{
    private static readonly SnowmanViewType[] CreationOrder =
    [
        SnowmanViewType.Body,
        SnowmanViewType.Mouth,
        SnowmanViewType.Eyes,
        SnowmanViewType.Nose,
    ];

    public SnowmanComposition m_Composition = null!;

    /// <summary>An empty snowman root.</summary>
    public Template m_Source = null!;
    public Template? m_Template;

    public override void PostLoad()
    {
        // A snowman that did not know its holder would leave the stand empty when it is taken.
        base.PostLoad();

        // Ghosts given to a finished snowman would leave the station with it.
        if (!m_Composition.IsCompleted())
        {
            CreatePartsIfPossible();
            m_Composition.RefreshTemplateParts();
        }
    }

    public override int GetFreeSpotIndex(Snapper? snapper) =>
        base.GetFreeSpotIndex(snapper) is var free && free == NoSpot && IsEmptyOrTemplateOnly() ? 0 : free;

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        CreatePartsIfPossible();
    }

    public override void Snap(Snapper snapper)
    {
        if (GetAnySnappedSnapper() is { } old)
        {
            SnowmanCompositorObjectBehaviourModel.DropAll(old.Node);
            Array.ForEach(old.Node.GetAllBelow<CharacterTrigger>(), worn => worn.UnMountForcedAll());
            SceneObjectHelper.SafeDestroyObject(old.Node);
        }

        base.Snap(snapper);
    }

    /// <summary>Makes sure of a snowman root, and of a part or a ghost of every type.</summary>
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
    /// <param name="check">Only if the snowman has no part or ghost of the type.</param>
    public void RecreatePart(BehaviourModelBase? old, SnowmanViewType type, bool check)
    {
        var isThere = check && Array.Exists(GetAllBelow<SnowmanObjectType>(), part => part.m_Type == type);
        if (!isThere && DragonHouseManager.Instance.GetSnowmanTemplate((int)type) is { } template)
        {
            this.AddGhost(template, old, m_Composition.GetCompositor());
        }
    }

    public void RemoveTemplateParts() => this.DropGhosts<SnowmanObjectType>();

    public bool IsEmptyOrTemplateOnly() => this.HasOnlyGhosts<SnowmanObjectType>();
}

/// <summary>The kinds of a snowman's parts, in the order of the station's tabs.</summary>
public enum SnowmanViewType
{
    Body = 0,
    Eyes = 1,
    Nose = 2,
    Mouth = 3,
    Hands = 4,
    HeadTop = 5,
    Other = 6,
}
