/*
 * Keeps one guide line for each dragged thing that the holder on this node could take at this
 * moment. Each physics step collects the candidates from the register of dragged objects, and
 * MatchLines then spawns lines for new ones and breaks those whose thing has dropped out. The
 * updater on each line keeps its ends and dots in place in the late frame, and remembers the thing
 * it was made for so that it can be matched again.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Draws a line from its holder to every dragged thing that would go into it if it were let go now.</summary>
public class SHDynamicLine : InteractableObject
{
    private const string LineMark = "SHLinePoint";

    public float m_ReactDistance = 3;
    public Node m_LineStartFromSH = null!;

    /// <summary>A line with an <see cref="SHDynamicLineUpdater"/>.</summary>
    public Template m_LineTemplate = null!;

    /// <summary>
    /// The things that have a line now. After MatchLines it holds the same things as _candidates.
    /// </summary>
    private readonly HashSet<Node> m_ActiveTransforms = [];
    private readonly List<SHDynamicLineUpdater> m_Lines = [];
    private readonly List<Node> _candidates = [];
    private SnapperHolder? m_SHComponent;

    public override void OnCreate() => m_SHComponent = Get<SnapperHolder>();

    /// <summary>The lines are not part of the floor, and would stay behind.</summary>
    public override void OnDeactivate()
    {
        // With no candidates the intersection in MatchLines is empty, so each line is broken.
        _candidates.Clear();
        MatchLines();
    }

    public override void OnPhysicsStep()
    {
        if (m_SHComponent == null || RegisterManager.Find<DragObjectsRegistrator>() is not { } drags)
        {
            return;
        }

        _candidates.Clear();
        for (var i = 0; i < drags.Count; i++)
        {
            if (drags.At(i).GetTransform() is var dragged && CheckIfCanSnap(dragged))
            {
                _candidates.Add(dragged);
            }
        }

        // Runs also when no candidate is left but lines remain, or the last line would never be
        // taken down.
        if (_candidates.Count > 0 || m_ActiveTransforms.Count > 0)
        {
            MatchLines();
        }
    }

    /// <summary>
    /// The tests stop at the first failure, so the collision query in Reaches, the costliest, comes
    /// last. Distance ignores depth, and a thing at exactly m_ReactDistance still counts.
    /// </summary>
    public bool CheckIfCanSnap(Node t) =>
        m_SHComponent != null
        && t.Get<Snapper>() is { } snapper
        && Vec2.Distance(Node.Position.XY, t.Position.XY) <= m_ReactDistance
        && m_SHComponent.CanSnap(snapper)
        && m_SHComponent.GetSnapTransform(m_SHComponent.GetFreeSpotIndex(null)) != null
        && Reaches(t);

    private bool Reaches(Node thing)
    {
        foreach (var body in thing.GetAllBelow<PhysicsBody>())
        {
            // Only enabled snapper bodies that belong to the thing itself count; one below it with
            // another root is skipped.
            if (body.m_BodyType != PhysicsBodyType.Snapper || !body.IsEnabled() || body.GetRoot() != thing)
            {
                continue;
            }

            body.Refresh();
            if (
                PhysicsBroadphase
                    .Instance.GetCollisionsList(body, PhysicsBodyType.SnapperHolder)
                    .Exists(reach => reach.GetRoot() == Node)
            )
            {
                return true;
            }
        }

        return false;
    }

    private void MatchLines()
    {
        // With lines for A and B and candidates B and C, this leaves B; the loop then adds C with
        // a new line, and the last loop breaks A's.
        m_ActiveTransforms.IntersectWith(_candidates);
        foreach (var thing in _candidates)
        {
            if (m_ActiveTransforms.Add(thing))
            {
                var line = m_LineTemplate.Spawn().Get<SHDynamicLineUpdater>()!;
                m_Lines.Add(line);
                // The line starts at the thing's mark if it has one, but the thing itself is
                // passed too, as the key for matching.
                line.SetTransforms(thing.Find(LineMark) ?? thing, m_LineStartFromSH, thing);
            }
        }

        // Goes backwards because RemoveAt shifts the later entries, which have been visited by
        // then.
        for (var i = m_Lines.Count - 1; i >= 0; i--)
        {
            if (!m_ActiveTransforms.Contains(m_Lines[i].CheckSnapper()))
            {
                m_Lines[i].OrNull()?.BreakSnapper();
                m_Lines.RemoveAt(i);
            }
        }
    }
}

/// <summary>One guide line between a dragged thing and a holder, with a dot at each end.</summary>
public class SHDynamicLineUpdater : CompositorConnectionLine
{
    /// <summary>The thing's end, then the holder's.</summary>
    public CompositorConnectionMarker[] m_Markers = [];

    /// <summary>
    /// Kept apart from m_SnapperTransform, which may be a mark below the thing and is cleared when
    /// the line breaks.
    /// </summary>
    private Node m_origSnapper = null!;

    public void SetTransforms(Node sPoint, Node shPoint, Node sOrig)
    {
        m_SnapperTransform = sPoint;
        m_HolderTransform = shPoint;
        m_origSnapper = sOrig;
        Array.ForEach(m_Markers, marker => marker.SetAvailable(true));
    }

    /// <summary>
    /// Clearing the thing's end also stops OnLateFrame from moving the dots, which stay where they
    /// were while they are switched off.
    /// </summary>
    public void BreakSnapper()
    {
        m_SnapperTransform = null;
        Array.ForEach(m_Markers, marker => marker.SetAvailable(false));
    }

    public Node CheckSnapper() => m_origSnapper;

    public override void OnLateFrame()
    {
        base.OnLateFrame();
        if (m_SnapperTransform != null && m_HolderTransform != null)
        {
            // The dots have the line's depth, or the things that they mark would hide them.
            m_Markers[0].Node.Position = m_SnapperTransform.Position.WithZ(Node.Position.Z);
            m_Markers[1].Node.Position = m_HolderTransform.Position.WithZ(Node.Position.Z);
        }
    }
}
