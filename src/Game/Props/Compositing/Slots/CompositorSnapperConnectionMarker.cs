namespace Marrowvale.Game.Props;

/// <summary>The dot on a dragged part, at the mark by which it connects.</summary>
public class CompositorSnapperConnectionMarker : CompositorConnectionMarker
{
    /// <summary>A layout aid: shifts it and its siblings alike, so that it lies on its parent's origin.</summary>
    public void ZeroZero()
    {
        var shift = Node.LocalPosition;
        foreach (var child in Node.Parent!.Children)
        {
            child.LocalPosition -= shift;
        }
    }
}
