using System.Runtime.InteropServices;

namespace Marrowvale.Engine.UI.Layouts;

/// <summary>
/// Places the active children of a node. It moves them only when their places change, so in between they can be
/// tweened or dragged, and it leaves them where they are when it is switched off.
/// </summary>
public abstract class UiLayout : Component
{
    private readonly List<UiRect> _children = [];
    private readonly List<(UiRect Child, Rect Place)> _planned = [];
    private readonly List<(UiRect Child, Rect Place)> _applied = [];

    public Margins Padding { get; set; }

    /// <summary>Where the children sit when they do not fill the rectangle.</summary>
    public Alignment Alignment { get; set; } = Alignment.Center;

    /// <summary>The rectangle without its padding, in the node's space.</summary>
    protected Rect Room => Padding.Inside(Node.UiRect.Area);

    public override void OnActivate() => _applied.Clear();

    internal void Arrange()
    {
        _planned.Clear();
        Plan(Children());
        if (CollectionsMarshal.AsSpan(_planned).SequenceEqual(CollectionsMarshal.AsSpan(_applied)))
        {
            return;
        }

        _applied.Clear();
        _applied.AddRange(_planned);
        foreach (var (child, place) in _planned)
        {
            child.SetAnchors(new(0.5f, 0.5f), new(0.5f, 0.5f));
            child.Size = place.Size;
            child.AnchoredPosition = place.Min + place.Size * child.Pivot;
        }
    }

    /// <summary>Calls <see cref="Put"/> for each child.</summary>
    protected abstract void Plan(List<UiRect> children);

    // Children hang from the middle, so their places change when the layout grows at one end.
    protected void Put(UiRect child, Rect place)
    {
        var corner = place.Min - Node.UiRect.Area.Center;
        _planned.Add((child, new(corner.X, corner.Y, place.Width, place.Height)));
    }

    protected List<UiRect> Children()
    {
        _children.Clear();
        for (var i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            if (
                child.IsActiveSelf
                && child.GetEnabled<UiLayoutItem>() is not { Ignored: true }
                && child.Get<UiRect>() is { } rect
            )
            {
                _children.Add(rect);
            }
        }

        return _children;
    }
}
