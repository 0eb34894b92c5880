/*
 * Spreads the occupied spots of a holder along its lines, so that the things on each line form a
 * centred row sized by their widths. Asking for a free spot with a snapper, releasing a snapper
 * and loading all lead to Reposition, which rebuilds each line's m_ObjectList, finds where the row
 * begins and slides the spots there by tween. The spots carry their things along as children.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A shelf that keeps its things side by side in a centred row, and makes room as one arrives.</summary>
public class SnapperHolderOnLine : SnapperHolder
{
    private const float SlideSeconds = 0.25f;

    /// <summary>
    /// Scales the room that each thing gets in the row: above 1 leaves gaps, below 1 lets
    /// neighbours overlap.
    /// </summary>
    public float m_WidthMultiply = 1;
    public Line[] m_Line = [];

    /// <summary>Where the spots stood is not saved, so the row is laid out again.</summary>
    public override void PostLoad()
    {
        base.PostLoad();
        Reposition(NoSpot, null);
        foreach (var spot in m_Line.SelectMany(line => line.m_ObjectList).Select(entry => entry.m_Parent))
        {
            // Reposition has just set this spot sliding. Its target is taken over at once, and the
            // bodies are refreshed here because the tween is stopped before its end.
            var slide = TweenAdaptive.Begin(spot);
            spot.LocalPosition = slide.m_ToPosition;
            slide.Stop();
            RefreshBodies(spot);
        }
    }

    /// <summary>
    /// Compares with the whole length of a line, not with what the row leaves free; one longer line
    /// is enough. A thing without ObjectToGuiWithVars is refused.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Get<ObjectToGuiWithVars>() is { } thing
        && Enumerable.Range(0, m_Line.Length).Any(i => GetLineLenght(i) > thing.m_SelectionWidth * m_WidthMultiply);

    /// <summary>
    /// More than a query: given a snapper, it also starts the slide that makes room. Null skips
    /// that.
    /// </summary>
    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var index = base.GetFreeSpotIndex(snapper);
        if (snapper != null)
        {
            Reposition(index, snapper);
        }

        return index;
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Reposition(NoSpot, null);
    }

    /// <summary>Lays out every line, with a newcomer last in the row of its spot.</summary>
    public void Reposition(int index, Snapper? newSnapper)
    {
        for (var i = 0; i < m_Line.Length; i++)
        {
            ListRow(m_Line[i], m_SnapTransforms.ElementAtOrDefault(index), newSnapper);
            // Needs the list that ListRow has just filled. With length 10, widths 2 and 4 and a
            // multiplier of 1, the row begins at 2 and the centres fall at 3 and 6.
            var edge = GetOffsetFromStart(i);
            var length = GetLineLenght(i);
            foreach (var entry in m_Line[i].m_ObjectList)
            {
                var room = entry.Width * m_WidthMultiply;
                var half = entry.Width / 2;
                PositionOnLine(i, entry.m_Parent, Maths.Clamp(edge + room / 2, half, length - half));
                edge += room;
            }
        }
    }

    /// <summary>How far from the line's first point the centred row begins.</summary>
    public float GetOffsetFromStart(int lineIndex) =>
        (GetLineLenght(lineIndex) - m_Line[lineIndex].m_ObjectList.Sum(entry => entry.Width) * m_WidthMultiply) / 2;

    /// <summary>
    /// The position runs from m_PointA to the thing's centre. It is added to that point's local
    /// position, so spots and point need a common parent.
    /// </summary>
    public void PositionOnLine(int lineIndex, Node spot, float position)
    {
        var line = m_Line[lineIndex];
        var direction = (line.m_PointB.Position - line.m_PointA.Position).Normalized;
        TweenAdaptive
            .Begin(spot)
            .LocalPosition(line.m_PointA.LocalPosition + direction * position, SlideSeconds)
            .FinishMethod(() => RefreshBodies(spot))
            .Go();
    }

    public float GetLineLenght(int i) => Vec2.Distance(m_Line[i].m_PointA.Position.XY, m_Line[i].m_PointB.Position.XY);

    private static void RefreshBodies(Node spot) => StaticRunChilds<PhysicsBody>(spot, body => body.Refresh());

    /// <summary>
    /// A newcomer is not yet a child of its spot, so it has to be passed in to be counted.
    /// </summary>
    private void ListRow(Line line, Node? newSpot, Snapper? newSnapper)
    {
        line.m_ObjectList.Clear();
        foreach (
            var spot in m_SnapTransforms.Where(spot => spot.Children.Count > 0 && line.m_ActiveParents.Contains(spot))
        )
        {
            line.m_ObjectList.Add(new(spot, spot.Children[0].Get<ObjectToGuiWithVars>()));
        }

        if (newSnapper != null && newSpot != null && line.m_ActiveParents.Contains(newSpot))
        {
            line.m_ObjectList.Add(new(newSpot, newSnapper.Get<ObjectToGuiWithVars>()));
        }
    }

    /// <summary>One board of the shelf, and the spots that slide along it.</summary>
    public class Line
    {
        public Node m_PointA = null!;
        public Node m_PointB = null!;
        public List<Node> m_ActiveParents = [];
        public List<SnapTransformAndWidth> m_ObjectList = [];
    }

    /// <summary>One place in a row.</summary>
    public class SnapTransformAndWidth(Node parent, ObjectToGuiWithVars? snapObject)
    {
        public Node m_Parent = parent;
        public ObjectToGuiWithVars? m_SnapObject = snapObject;

        public float Width => m_SnapObject?.m_SelectionWidth ?? 0;
    }
}
