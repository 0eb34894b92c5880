namespace Marrowvale.Game.Objects;

/// <summary>A place with spots to put things in: a shelf, a plate, a hook, a seat.</summary>
/// <remarks>It keeps no list. Its contents are the children of its spots, so nothing can go stale after a load.</remarks>
public class SnapperHolder : InteractableObjectWithParameters
{
    public const int NoSpot = -1;

    protected const float EffectSeconds = 2;

    private static readonly DataSnapperHolder DefaultParameters = new();

    public List<Node> m_SnapTransforms = [];
    public bool m_SnapToClosest = true;

    /// <summary>The mark inside a snapped object that lands on the spot.</summary>
    public string m_SnapTransformName = "";

    /// <summary>Holders that block this one while they hold anything.</summary>
    public SnapperHolder[] m_ConcurentSnapperHolders = [];

    public DataSnapperHolder Parameters => GetConvertedParameters<DataSnapperHolder>() ?? DefaultParameters;

    public override void PostLoad()
    {
        foreach (var snapper in Enumerable.Reverse(GetSnappedSnappers()).OfType<Snapper>())
        {
            snapper.OnSnappedSilent(this);
            SnapSilent(snapper);
            snapper.PostLoad();
        }
    }

    public virtual bool CanSnap(Snapper snapper) =>
        snapper.CanBeSnapped(this)
        && snapper.GetSnapperHolder() == null
        && CanSnapOnlyObjectTest(snapper)
        && GetFreeSpotIndex(null) != NoSpot
        && !IsCarriedBy(snapper)
        && !m_ConcurentSnapperHolders.Concat(GetAll<SnapperHolder>().Where(other => other != this)).Any(IsOccupied);

    /// <summary>Whether this kind of thing belongs here at all.</summary>
    public virtual bool CanSnapOnlyObjectTest(Snapper snapper) => IsListed(snapper);

    /// <summary>The free spot nearest to the snapper, a random one without a snapper, or <see cref="NoSpot"/>.</summary>
    public virtual int GetFreeSpotIndex(Snapper? snapper)
    {
        var contents = GetSnappedSnappers();
        var free = Enumerable.Range(0, contents.Count).Where(index => contents[index] == null).ToList();
        if (free.Count == 0)
        {
            return NoSpot;
        }

        return m_SnapToClosest && snapper != null
            ? free.MinBy(index => DistanceTo(m_SnapTransforms[index], snapper))
            : free[Rng.Range(0, 100_000) % free.Count];
    }

    public virtual void PlayEffects(Snapper snapper)
    {
        PlayDefaultSound(snapper.Node);
        PlayDefaultParticles(snapper.Node);
    }

    public virtual AudioElement? PlayDefaultSound(Node snapper) =>
        Parameters.m_SnapSound.m_SoundEnum == CastleSounds.Null ? null : Node.PlaySound(Parameters.m_SnapSound);

    public virtual Node? PlayDefaultParticles(Node snapper) =>
        Parameters.m_Effect == ParticleType.Null
            ? null
            : ParticleManager.CreateEffect(Parameters.m_Effect, snapper.Position + Vec3.Back, EffectSeconds);

    /// <summary>Ends the pairing; moving the object away is up to whoever takes it.</summary>
    public virtual void Release(Snapper snapper) => snapper.OnReleased(this);

    public virtual void ForcedRelease(Snapper snapper) => ReleaseForced(snapper);

    public virtual Node GetSnapTransform(int index) => m_SnapTransforms[index];

    public virtual void Snap(Snapper snapper) => TrySnap(snapper, effect: true);

    /// <summary>Puts the object into its spot within this call, without sound or particles.</summary>
    public virtual void FastSnap(Snapper snapper)
    {
        if (TrySnap(snapper, effect: false))
        {
            snapper.RunChilds<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        }
    }

    /// <summary>The holder's own bookkeeping, after a snap and after a load alike.</summary>
    public virtual void SnapSilent(Snapper snapper) { }

    public virtual string GetSnapperHolderTransformName() => m_SnapTransformName;

    /// <returns>True when the holder has placed the object itself.</returns>
    public virtual bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect) => false;

    public void SetSnapTransforms(List<Node> list) => m_SnapTransforms = list;

    public List<Node> GetSnapTransforms() => m_SnapTransforms;

    public void SetSnapTransformName(string name) => m_SnapTransformName = name;

    /// <summary>One entry for each spot; null where it is free.</summary>
    public List<Snapper?> GetSnappedSnappers() => m_SnapTransforms.ConvertAll(OccupantOf);

    public int GetSnappedCount() => m_SnapTransforms.Count(spot => OccupantOf(spot) != null);

    public Snapper? GetAnySnappedSnapper()
    {
        // Some ask in every frame, so this allocates nothing.
        foreach (var spot in m_SnapTransforms)
        {
            if (OccupantOf(spot) is { } occupant)
            {
                return occupant;
            }
        }

        return null;
    }

    /// <summary>Lets everything fall out.</summary>
    public void ReleaseForced() => GetSnappedSnappers().ForEach(ReleaseForced);

    /// <summary>Lets one thing fall from where it is.</summary>
    public void ReleaseForced(Snapper? snapper)
    {
        if (snapper == null)
        {
            return;
        }

        Release(snapper);
        ForceState(snapper, PlacementStates.PostDrag);
    }

    /// <summary>Switches a snapper's object to a state, whoever has it locked.</summary>
    protected static void ForceState(Snapper snapper, string state, PlacementModelBaseParams? parameters = null) =>
        snapper.Run<BehaviourModelBase>(behaviour =>
        {
            behaviour.UnLockForced();
            behaviour.CreatePlacementModel(state, "", parameters);
        });

    /// <summary>Whether its tag or its name is among those that this holder takes.</summary>
    protected bool IsListed(Snapper snapper) =>
        Parameters.m_SnapTags.Contains(snapper.Node.Tag)
        || Parameters.m_SnapNames.Contains(RegistratorNamesAndIds.TruncateId(snapper.Name));

    protected void ReportNoSpot(int index, Snapper snapper)
    {
        EngineLog.Info($"SnapperHolder. Snap index {index} {Name} {snapper.Name}");
        Log.Error($"HIDDEN. SnapperHolder. Snap index {index}", "Target", $"Name {Name} {snapper.Name}");
    }

    private static bool IsOccupied(SnapperHolder holder) => holder != null && holder.GetAnySnappedSnapper() != null;

    private static float DistanceTo(Node spot, Snapper snapper) =>
        spot == null ? float.MaxValue : Vec2.Distance(spot.Position.XY, snapper.Node.Position.XY);

    private bool TrySnap(Snapper snapper, bool effect)
    {
        var index = GetFreeSpotIndex(snapper);
        if (index < 0 || index >= m_SnapTransforms.Count)
        {
            ReportNoSpot(index, snapper);
            return false;
        }

        snapper.OnSnapped(this, GetSnapTransform(index), effect);
        SnapSilent(snapper);
        return true;
    }

    private Snapper? OccupantOf(Node spot)
    {
        if (spot == null)
        {
            EngineLog.Info($"{Name} {GetParentObject()?.Name}");
            return null;
        }

        for (var i = 0; i < spot.Children.Count; i++)
        {
            if (spot.Children[i].Get<Snapper>() is { } snapper)
            {
                return snapper;
            }
        }

        return null;
    }

    /// <summary>A basket cannot go into itself, nor into a bowl that lies in it.</summary>
    private bool IsCarriedBy(Snapper snapper)
    {
        var own = GetParentObject();
        var theirs = snapper.GetParentObject();
        if (own == null)
        {
            EngineLog.Info($"{this} {Name}");
        }

        if (theirs == null)
        {
            EngineLog.Info(snapper.ToString());
        }

        return (own?.Node ?? Node).IsWithin(theirs?.Node ?? snapper.Node);
    }
}

/// <summary>What a holder takes, and how it answers when something arrives.</summary>
public class DataSnapperHolder : DataObject
{
    public SoundType m_SnapSound = CastleSounds.Snap;
    public ParticleType m_Effect = ParticleType.Null;
    public List<string> m_SnapTags = [];

    /// <summary>Template names, which are ids without their suffix.</summary>
    public List<string> m_SnapNames = [];
}

/// <summary>A holder on whose spots things stand with their foot.</summary>
public class BottomSnapperHolder : SnapperHolder
{
    public const string BottomMark = "SHTransBottom";

    public override string GetSnapperHolderTransformName() => BottomMark;
}

/// <summary>A hook: takes whatever has the loop or handle that it names.</summary>
public class HookSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(m_SnapTransformName) != null;
}

/// <summary>A holder that takes nothing more, for this visit, once something has been taken out of it.</summary>
public class OneTimeSnapperHolder : SnapperHolder
{
    public bool m_Disabled;

    public override bool CanSnap(Snapper snapper) => !m_Disabled && base.CanSnap(snapper);

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Disabled = true;
    }
}

/// <summary>A holder for any thing that is narrow enough, but for characters and what they wear.</summary>
public class SnapperHolderAnySnapper : BottomSnapperHolder
{
    private static readonly string[] RefusedTags = ["Clothes", "Armor", "HorseClothes"];

    public float m_AcceptableWidth = 1000;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground) <= m_AcceptableWidth
        && !snapper.Node.Has<CharacterBase>()
        && !RefusedTags.Contains(snapper.Node.Tag);
}

/// <summary>A holder that takes whatever has the mark that it names.</summary>
public class TransformMustSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(m_SnapTransformName) != null;
}
