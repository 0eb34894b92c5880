namespace Marrowvale.Game.Islands.Castle;

/// <summary>The top of a slice, which takes the next one. The slice at the bottom carries the whole sandwich.</summary>
public class SandwichSH : SnapperHolder
{
    public const string BodyKey = "Sandwitch";

    /// <summary>The depth that each slice takes.</summary>
    public const float SliceDepth = 0.002f;

    /// <summary>Marks the top of the stack. Only a slice that can start a sandwich has one.</summary>
    public Node? m_SizeTransform;

    private SandwichSH? Below => Get<Snapper>()?.GetSnapperHolder() as SandwichSH;

    private SandwichSH? Above => GetSnappedSnappers().FirstOrDefault()?.Get<SandwichSH>();

    public static void SetRootBodyHeight(SandwichSH? root)
    {
        if (root == null || root.m_SizeTransform == null)
        {
            return;
        }

        var top = root;
        var count = 0;
        while (top.Above is { } next)
        {
            top = next;
            count = count + 1;
        }

        root.m_SizeTransform.LocalPosition = top.Node.Position.XY - root.Node.Position.XY;
        root.Run<DynamicPosition>(position => position.SetDistance((count + 2) * SliceDepth));
    }

    public override bool CanSnap(Snapper snapper) =>
        base.CanSnap(snapper) && (m_SizeTransform != null || Below != null);

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper is SandwichS;

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        RefreshSizeBody();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.m_BodyType is PhysicsBodyType.Mount or PhysicsBodyType.SnapperHolder)
            {
                body.EnableBy(false, BodyKey);
            }
        });
        RefreshSizeBody();
    }

    public void RefreshSizeBody()
    {
        SetRootBodyHeight(GetRootHolder());
        RunChildsObjectScope<PhysicsBody>(body => body.Refresh());
    }

    public SandwichSH GetRootHolder() => Below?.GetRootHolder() ?? this;

    public bool IsSandwichingAtTheMoment() => GetRootHolder().GetAnySnappedSnapper() != null;

    public void SetSizeTransform(Node? marker) => m_SizeTransform = marker;

    public Node? GetSizeTransform() => m_SizeTransform;
}

/// <summary>A slice for a sandwich. Once it is built in, it can no longer be touched on its own.</summary>
public class SandwichS : Snapper
{
    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder is not SandwichSH)
        {
            return;
        }

        foreach (var body in GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            if (body.m_BodyType is PhysicsBodyType.Click or PhysicsBodyType.Mount or PhysicsBodyType.Snapper)
            {
                body.EnableBy(false, SandwichSH.BodyKey);
            }
        }
    }
}

/// <summary>A snapper that holders can tell from all others as a piece of vegetable.</summary>
public class VegetableSnapper : Snapper;
