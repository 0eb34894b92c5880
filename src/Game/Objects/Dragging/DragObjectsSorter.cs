namespace Marrowvale.Game.Objects;

/// <summary>Stacks the things that several fingers hold, each at a depth of its own.</summary>
public class DragObjectsSorter : Component
{
    public float ZetIntervals;

    public void Refresh()
    {
        foreach (var (place, parent) in Node.Children.OrderBy(child => child.Name, StringComparer.Ordinal).Index())
        {
            parent.LocalPosition = new Vec3(0, 0, place * ZetIntervals);
        }
    }
}
