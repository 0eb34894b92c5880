namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bush that parts for a super egg and closes behind it.</summary>
public class SuperEggHiddenBushHome : SuperEggHolderHome
{
    private const float OpensWithin = 2;

    public HiddenCharacterBush m_Bush = null!;

    public override void OnHomeTrackStart() => m_InTrack = true;

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        m_InTrack = false;
        var egg = m_RegisteredModel!.Get<Snapper>()!;
        foreach (var holder in Holders.Where(holder => holder.CanSnap(egg)))
        {
            holder.Snap(egg);
        }
        m_Bush.SetOn(false);
    }

    public override void OnPhysicsStep()
    {
        if (!IsEggComing)
        {
            m_InTrack = false;
            return;
        }

        // Each opening sets the eggs in the bush chattering, so it is asked for only once.
        if (!m_Bush.IsOn() && Vec2.Distance(m_RegisteredModel!.Node.Position.XY, m_Holder.Position.XY) < OpensWithin)
        {
            m_Bush.SetOn(true);
        }
        if (IsSnapped())
        {
            m_RegisteredModel!.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    public void OnHomeOutStart() => m_Bush.SetOn(true);

    public void OnHomeOutEnd() => m_Bush.SetOn(false);
}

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

/// <summary>A nest on a hill. An egg gives it up if the child fills it first.</summary>
public class SuperEggHillHome : SuperEggHolderHome
{
    private const string BodyKey = "egg";

    public override void OnHomeTrackStart() => SetInTrack(true);

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        var egg = m_RegisteredModel!.Get<Snapper>()!;
        foreach (var holder in Holders.Where(holder => holder.GetAnySnappedSnapper() == null))
        {
            egg.Node.SetParent(null);
            holder.FastSnap(egg);
        }
        SetInTrack(false);
    }

    public override void OnPhysicsStep()
    {
        if (!IsEggComing)
        {
            SetInTrack(false);
        }
        else if (!m_InTrack && IsSnapped())
        {
            m_RegisteredModel!.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }

    /// <summary>The nest takes nothing else while an egg hops in.</summary>
    private void SetInTrack(bool inTrack)
    {
        if (inTrack != m_InTrack)
        {
            m_InTrack = inTrack;
            m_SnapperPhysicsBody.EnableBy(!inTrack, BodyKey);
        }
    }
}
