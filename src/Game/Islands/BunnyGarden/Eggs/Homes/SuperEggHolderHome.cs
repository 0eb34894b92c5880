namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An egg's home with a holder, into which the child can put things too.</summary>
public abstract class SuperEggHolderHome : SuperEggsHome
{
    /// <summary>The node of the holders.</summary>
    public Node m_Holder = null!;
    public PhysicsBody m_SnapperPhysicsBody = null!;

    /// <summary>An egg is hopping in.</summary>
    protected bool m_InTrack;

    private SnapperHolder[]? _holders;

    protected SnapperHolder[] Holders => _holders ??= m_Holder.GetAll<SnapperHolder>();

    public bool IsSnapped() => Guest() != null;

    public override bool IsHomeEmpty() => !IsSnapped() && base.IsHomeEmpty();

    public override SuperEgg? GetEgg() => base.GetEgg() ?? Guest()?.Get<SuperEgg>();

    private Snapper? Guest()
    {
        foreach (var holder in Holders)
        {
            if (holder.GetAnySnappedSnapper() is { } guest)
            {
                return guest;
            }
        }
        return null;
    }
}
