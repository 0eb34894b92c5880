namespace Marrowvale.Game.Props;

/// <summary>One slot of something built from parts; it takes the part that carries the mark of its name.</summary>
public class CompositorSnapperHolder : SnapperHolder
{
    private const float ParticlesInFront = 15;

    /// <summary>Lights up while a part that fits is dragged. Slots that only code fills have none.</summary>
    public CompositorConnectionMarker? m_Marker;
    public Node[] m_ShowOnSnap = [];
    public float m_ParticlesSize = 1;

    public override void Init()
    {
        base.Init();
        LookEmpty();
    }

    public override void ResetState()
    {
        base.ResetState();
        LookEmpty();
    }

    /// <summary>Only the nearest suitable slot of the whole composition says yes, even when it is taken.</summary>
    public override bool CanSnap(Snapper snapper) =>
        CanSnapNoNeighbouringCheck(snapper)
        && SceneObjectHelper.GetParent<CompositorCompositionRoot>(Node)?.GetNearestSnapperHolder(snapper) == this;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.GetParentObject()?.FindInObjectScope(m_SnapTransformName) != null;

    public override int GetFreeSpotIndex(Snapper? snapper) => 0;

    /// <summary>The part's behaviour model makes the sound, and only when a finger brought it.</summary>
    public override AudioElement? PlayDefaultSound(Node snapper) => null;

    public override Node? PlayDefaultParticles(Node snapper)
    {
        if (
            snapper.Get<CompositorObjectTypeBase>()?.IsTemplatePart() == true
            || Parameters.m_Effect == ParticleType.Null
        )
        {
            return null;
        }

        var at = snapper.Position + Vec3.Back * ParticlesInFront;
        var effect = ParticleManager.CreateEffect(Parameters.m_Effect, at, EffectSeconds);
        effect?.LocalScale = Vec3.One * m_ParticlesSize;
        return effect;
    }

    public override void Release(Snapper snapper)
    {
        if (snapper != null)
        {
            base.Release(snapper);
        }
        ShowExtras(false);
        StationLeftBy(snapper)?.OnSnapRelease();
    }

    public override void Snap(Snapper snapper)
    {
        GetParentObject()?.Node.LocalScale = Vec3.One;
        ForcedReleaseSnapper(this, snapper);
        foreach (var rival in m_ConcurentSnapperHolders)
        {
            ForcedReleaseSnapper(rival, null);
        }
        base.Snap(snapper);
        snapper.Get<CompositorObjectBehaviourModel>()?.GetCompositor()?.OnSnap();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        ShowExtras(true);
    }

    public void SetAvailable(bool a) => m_Marker.OrNull()?.SetAvailable(a);

    public bool CanSnapNoNeighbouringCheck(Snapper snapper) => snapper is CompositorSnapper && CanSnapOwn(snapper);

    /// <summary>Whether the part fits here, and this slot is neither on the part nor on one of its own parts.</summary>
    public bool CanSnapOwn(Snapper snapper) =>
        CanSnapOnlyObjectTest(snapper) && GetParentObject()?.Node.IsWithin(snapper.GetParentObject()!.Node) != true;

    /// <summary>Whether slot and part would both have each other, whatever other slots there are.</summary>
    public bool Suits(Snapper snapper) => CanSnapNoNeighbouringCheck(snapper) && snapper.CanBeSnapped(this);

    /// <summary>Drops the part that sits in a holder; what it carried moves to the new part, if there is one.</summary>
    public static void ForcedReleaseSnapper(SnapperHolder holder, Snapper? newSnapper)
    {
        if (holder.GetAnySnappedSnapper() is { } old)
        {
            holder.ForcedRelease(old);
            ExchangeParts(old, newSnapper);
        }
    }

    /// <summary>Moves what one part holds to the nearest free holders of another. What finds none drops.</summary>
    public static void ExchangeParts(InteractableObject prevSnapper, InteractableObject? newSnapper)
    {
        var freed = new List<Snapper>();
        foreach (var holder in HoldersOf(prevSnapper))
        {
            foreach (var held in holder.GetSnappedSnappers().OfType<Snapper>())
            {
                Free(held, holder);
                freed.Add(held);
            }
        }
        if (newSnapper == null)
        {
            return;
        }

        foreach (var part in freed)
        {
            HoldersOf(newSnapper)
                .Where(holder => holder.GetAnySnappedSnapper() == null && WouldTake(holder, part))
                .MinBy(holder => Vec2.Distance(holder.Node.Position.XY, part.Node.Position.XY))
                ?.Snap(part);
        }
    }

    /// <summary>Lets a thing fall out of a part. A toy gets back the bodies that the station had switched off.</summary>
    public static void Free(Snapper held, SnapperHolder holder)
    {
        if (held is not CompositorSnapper)
        {
            CompositorCompositionRoot.EnableBodies(held.Node, _ => true);
        }
        holder.ForcedRelease(held);
    }

    private static List<SnapperHolder> HoldersOf(InteractableObject part) =>
        SceneObjectHelper.FindComponentsWithTreeException<SnapperHolder, ObjectBase>(
            part.GetParentObject()?.Node ?? part.Node
        );

    private static bool WouldTake(SnapperHolder holder, Snapper part) =>
        holder is CompositorSnapperHolder slot ? slot.Suits(part) : holder.CanSnap(part) && part.CanBeSnapped(holder);

    private static Compositor? StationLeftBy(Snapper? snapper)
    {
        var part = snapper.OrNull()?.GetParentObject();
        var model = part?.Get<CompositorObjectBehaviourModel>();
        var station = model?.GetCompositor();
        if (station == null)
        {
            var firstMissing = Array.IndexOf<object?>([snapper.OrNull(), part, model, station], null) + 1;
            Report($"snapper == null {firstMissing}");
        }
        return station;
    }

    private static void Report(string what) => Log.Error($"HIDDEN. CompositorSnapperHolder. {what}", "Target", "");

    private void LookEmpty()
    {
        SetAvailable(false);
        ShowExtras(false);
    }

    private void ShowExtras(bool shown)
    {
        foreach (var extra in m_ShowOnSnap)
        {
            if (extra == null)
            {
                Report("show on snap == null");
                return;
            }
            extra.SetActive(shown);
        }
    }
}
