namespace Marrowvale.Game.Foundation;

/// <summary>Draws the path of a moving part in its parent's space, so that the trail travels with the whole.</summary>
public class TrailRenderer_Local : Component
{
    public Node objToFollow = null!;
    public LineView myLine = null!;
    public float distIncrement = 0.1f;
    public Vec3 lastPosition;
    public bool limitTrailLength;
    public int maxPositions = 10;

    public override void OnFirstFrame()
    {
        myLine = Node.GetOrAdd<LineView>();
        myLine.UsesWorldSpace = false;
        myLine.Points.Clear();
        AddPoint();
    }

    public override void OnFrame()
    {
        if (Vec3.Distance(objToFollow.LocalPosition, lastPosition) > distIncrement)
        {
            AddPoint();
        }
        if (limitTrailLength && myLine.Count > maxPositions)
        {
            myLine.Points.RemoveRange(0, myLine.Count - maxPositions);
        }
    }

    private void AddPoint() => myLine.Points.Add(lastPosition = objToFollow.LocalPosition);
}
