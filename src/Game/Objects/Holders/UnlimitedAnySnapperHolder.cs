namespace Marrowvale.Game.Objects;

/// <summary>A basket for anything but characters.</summary>
public class UnlimitedAnySnapperHolder : WidthUnlimitedSnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => !snapper.Node.Has<CharacterBase>();
}

/// <summary>A basket: never full, it scales wide things down to fit and scatters narrow ones across its width.</summary>
public class WidthUnlimitedSnapperHolder : UnlimitedSnapperHolder
{
    /// <summary>Narrower things lie anywhere; wider ones left, right or in the middle.</summary>
    private const float SmallWidth = 0.75f;
    private const float SpotDepthScale = 0.1f;

    /// <summary>The width that a thing may take up.</summary>
    public float m_Width;
    public float m_AcceptableWidth;

    public override void PostLoad()
    {
        base.PostLoad();
        foreach (var thing in m_SnapTransforms.SelectMany(spot => spot.Children))
        {
            SitExactly(thing);
        }
    }

    public override bool CanSnap(Snapper snapper) => base.CanSnap(snapper) && WidthOf(snapper) <= m_AcceptableWidth;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SetHolderPositionAndScale(snapper);
    }

    public override void RestoreObjectFromStack(Node source, int index)
    {
        base.RestoreObjectFromStack(source, index);
        StaticRun<Snapper>(source, SetHolderPositionAndScale);
    }

    /// <summary>Fits the spot to the thing in it. The thing stays put, for its tween to bring it in.</summary>
    public void SetHolderPositionAndScale(Snapper snapper)
    {
        if (snapper.Node.Parent is not { } spot || !m_SnapTransforms.Contains(spot))
        {
            return;
        }

        GetPositionAndScale(snapper, out var scale, out var positionX);
        var contents = spot.ChildrenSnapshot();
        Array.ForEach(contents, child => child.SetParent(spot.Parent));
        spot.LocalScale = new Vec3(scale, scale, SpotDepthScale);
        spot.LocalPosition = spot.LocalPosition.WithX(positionX);
        Array.ForEach(contents, child => child.SetParent(spot));
    }

    public void GetPositionAndScale(Snapper snapper, out float scale, out float positionX)
    {
        var width = WidthOf(snapper) ?? 0;
        scale = width > m_Width ? m_Width / width : 1;
        var reach = (m_Width - width) / 2;
        positionX =
            reach <= 0 ? 0
            : width < SmallWidth ? Rng.Range(-reach, reach)
            : reach * (Math.Abs(TextHash.Of(snapper.Name) % 3) - 1);
    }

    private static float? WidthOf(Snapper snapper) => snapper.Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground);
}
