namespace Marrowvale.Game.Characters;

/// <summary>Fits a hat onto the head that it is a child of; a hat that covers the eyes keeps glasses off.</summary>
public class HatTrigger : FittingTrigger
{
    /// <summary>The pairs of points that hats and heads can share, in the order in which they are tried.</summary>
    private static readonly (string First, string Second)[] Pairs =
    [
        ("Hat21Left", "Hat21Right"),
        ("Hat21Top", "Hat21Down"),
        ("Hat22Left", "Hat22Right"),
    ];

    public override bool CanMount(Mount? mount) =>
        mount is HatMount hat && GetResult(hat) is not null && base.CanMount(mount);

    /// <summary>The trigger's pose for this hat, or null when hat and head have no points in common.</summary>
    public ControllPointResult? GetResult(HatMount m)
    {
        var wearer = GetParentObject()?.Get<Character>();
        var head = Node.Parent!;
        var pose = ControllPointHelper.AlignTransform(head);
        var fit =
            ControllPointHelper.SinglePoint(m.Node, "MHat11Trans", head, "Hat11Marker")
            ?? Pairs.Select(FitOf).FirstOrDefault(found => found is not null);
        ControllPointHelper.RestoreTransform(head, pose);
        return fit;

        ControllPointResult? FitOf((string First, string Second) pair) =>
            ControllPointHelper.DoublePoint(
                wearer,
                m.Node,
                $"M{pair.First}Trans",
                $"M{pair.Second}Trans",
                head,
                $"{pair.First}Marker",
                $"{pair.Second}Marker",
                m.m_MinScale,
                m.m_MaxScale
            );
    }

    public override void Positionate(Mount mount)
    {
        ResetTransform();
        if (mount is HatMount hat)
        {
            GetResult(hat)?.Pass(Node);
        }
    }

    public override void MountSilent(Mount mount)
    {
        foreach (var face in FacesCoveredBy(mount))
        {
            face.UnMountForcedAll();
            AllowGlasses(face, false);
        }

        Positionate(mount);
        m_MountedObject = mount;
        RecalcAnimation();
    }

    public override void UnMount(Mount mount, bool force)
    {
        FacesCoveredBy(mount).ForEach(face => AllowGlasses(face, true));
        base.UnMount(mount, false);
    }

    public override void ResetState()
    {
        // The hat is forgotten without being taken off, which would leave a fixed wearer's face blocked for good.
        FacesCoveredBy(GetMounted()).ForEach(face => AllowGlasses(face, true));
        base.ResetState();
        ResetTransform();
    }

    private List<CharacterFaceTrigger> FacesCoveredBy(Mount? mount) =>
        mount is HatMount { m_NoGlasses: true } ? MarkersOfWearer<CharacterFaceTrigger>() : [];

    // Glasses that have just been knocked off may still hang here, and must stay touchable.
    private void AllowGlasses(CharacterFaceTrigger face, bool allowed) =>
        face.RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(allowed, this.HashKey()));
}
