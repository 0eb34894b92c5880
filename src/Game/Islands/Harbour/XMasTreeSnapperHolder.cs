/*
 * Lets things hang anywhere by moving a free spot to where the thing was let go, and only then
 * snapping it there. After each hanging, the spots get new depths by their height, so that
 * overlapping things have a fixed order. As the spots move, their names and local transforms are
 * saved and put back, and PostLoad sorts them again.
 */
namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A tree on which things hang exactly where they are let go.</summary>
public class XMasTreeSnapperHolder : SnapperHolder
{
    private const float DepthStep = -0.001f;

    public override void Snap(Snapper snapper)
    {
        if (FreeSpotFor(snapper) is { } spot)
        {
            // The spot has to move first: the snap is given this spot, and the sort reads its
            // height.
            spot.Position = LetGoAt(snapper);
            Hang(snapper, spot);
        }
    }

    /// <summary>Higher things hang in front.</summary>
    public virtual void Sort() => LayOut(m_SnapTransforms.OrderByDescending(spot => spot.Position.Y));

    public override StateMicroSaveData? GetState() =>
        new XMassTreeMicroSaveData
        {
            m_Names = [.. m_SnapTransforms.Select(spot => spot.Name)],
            m_LocalPositions = [.. m_SnapTransforms.Select(spot => spot.LocalPosition)],
            m_LocalRotations = [.. m_SnapTransforms.Select(spot => spot.LocalAngles)],
            m_LocalScales = [.. m_SnapTransforms.Select(spot => spot.LocalScale)],
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not XMassTreeMicroSaveData saved)
        {
            return;
        }

        // Entries find their spots by name and not by index, so the spots may come in another
        // order than when they were saved. A name without a spot is skipped.
        foreach (var (i, name) in saved.m_Names.Index())
        {
            foreach (var spot in m_SnapTransforms.Where(spot => spot.Name == name))
            {
                // Where an array is shorter than the names, the spot keeps the value it has.
                spot.LocalPosition = i < saved.m_LocalPositions.Length ? saved.m_LocalPositions[i] : spot.LocalPosition;
                spot.LocalAngles = i < saved.m_LocalRotations.Length ? saved.m_LocalRotations[i] : spot.LocalAngles;
                spot.LocalScale = i < saved.m_LocalScales.Length ? saved.m_LocalScales[i] : spot.LocalScale;
            }
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Sort();
    }

    protected static void LayOut(IEnumerable<Node> frontToBack)
    {
        // Reversed, the hindmost spot comes first and gets depth 0, and each spot further to the
        // front gets 0.001 less. Of three spots, the highest ends at -0.002.
        foreach (var (i, spot) in frontToBack.Reverse().Index())
        {
            spot.LocalPosition = spot.LocalPosition.WithZ(i * DepthStep);
        }
    }

    /// <summary>A finger lifts what it taps a little, so that would creep up the tree from tap to tap.</summary>
    protected static Vec3 LetGoAt(Snapper snapper) => snapper.TappedAt ?? snapper.Node.Position;

    protected Node? FreeSpotFor(Snapper snapper)
    {
        var index = GetFreeSpotIndex(snapper);
        if (index != NoSpot)
        {
            return GetSnapTransform(index);
        }

        ReportNoSpot(index, snapper);
        return null;
    }

    protected void Hang(Snapper snapper, Node spot)
    {
        snapper.OnSnapped(this, spot, effect: true);
        SnapSilent(snapper);
        Sort();
    }
}

/// <summary>Where the spots of a tree have been moved to; one entry for each spot.</summary>
public class XMassTreeMicroSaveData : StateMicroSaveData
{
    public string[] m_Names = [];
    public Vec3[] m_LocalPositions = [];
    public Vec3[] m_LocalRotations = [];
    public Vec3[] m_LocalScales = [];
}
