namespace Marrowvale.Engine.UI;

/// <summary>All the canvases of the moment: lays them out, draws them, and tells what lies under a point.</summary>
public static class UiSystem
{
    private static readonly List<UiCanvas> Layers = [];

    internal static ActiveList<UiCanvas> Canvases { get; } = new();

    /// <summary>The topmost element that takes a touch at a point of the screen.</summary>
    public static UiElement? ElementAt(Vec2 point)
    {
        SortLayers();
        for (var i = Layers.Count - 1; i >= 0; i--)
        {
            var canvas = Layers[i];
            if (canvas.Root.TakesTouches && UiGroup.AllowsTouches(canvas.Node) && Search(canvas.Node, point) is { } hit)
            {
                return hit;
            }
        }

        return null;
    }

    /// <summary>Settles the layouts of a branch at once, for code that cannot wait for the end of the frame.</summary>
    public static void LayOutNow(Node node)
    {
        // Sizes travel down the tree before its children are laid out, and back up afterwards.
        var layout = node.GetEnabled<UiLayout>();
        layout?.Arrange();
        for (var i = 0; i < node.Children.Count; i++)
        {
            if (node.Children[i].IsActiveSelf)
            {
                LayOutNow(node.Children[i]);
            }
        }

        node.GetEnabled<UiSizeFitter>()?.Fit();
        layout?.Arrange();
    }

    internal static void LayOut()
    {
        foreach (var canvas in Canvases)
        {
            if (canvas.IsRoot)
            {
                canvas.CoverScreen();
                Guard.Run(canvas.Node, static node => LayOutNow(node));
            }
        }
    }

    internal static void Draw(Painter painter)
    {
        SortLayers();
        foreach (var canvas in Layers)
        {
            UiDrawer.Draw(painter, canvas);
        }
    }

    /// <summary>Whether a child is drawn and hit along with its parent.</summary>
    internal static bool FollowsParent(Node child) =>
        child.IsActiveSelf && child.Get<UiCanvas>() is null or { Enabled: true, OverridesSorting: false };

    private static void SortLayers()
    {
        Layers.Clear();
        foreach (var canvas in Canvases)
        {
            if (!canvas.IsLayer || !canvas.IsShown)
            {
                continue;
            }

            var place = Layers.Count;
            while (place > 0 && Layers[place - 1].SortingOrder > canvas.SortingOrder)
            {
                place--;
            }

            Layers.Insert(place, canvas);
        }
    }

    private static UiElement? Search(Node node, Vec2 point)
    {
        if (node.GetEnabled<UiGroup>() is { BlocksTouches: false } || node.Get<UiCanvas>() is { TakesTouches: false })
        {
            return null;
        }

        var open = node.GetEnabled<UiClip>()?.Lets(point) != false && node.GetEnabled<UiMask>()?.Lets(point) != false;
        for (var i = node.Children.Count - 1; open && i >= 0; i--)
        {
            if (FollowsParent(node.Children[i]) && Search(node.Children[i], point) is { } hit)
            {
                return hit;
            }
        }

        return node.GetEnabled<UiElement>() is { TakesTouches: true } element && element.Covers(point) ? element : null;
    }
}
