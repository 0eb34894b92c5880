namespace Marrowvale.Content.Widgets;

/// <summary>Makes the roots of screens, to which all widgets are added: see docs/authoring/screens.md.</summary>
public static class Ui
{
    /// <summary>The size of a learning screen in canvas units.</summary>
    public const float Width = 2078,
        Height = 1169;

    /// <summary>The smallest touch target and letters that still make 96 and 32 pixels on a learning screen.</summary>
    public const float SmallestTarget = 104,
        SmallestText = 35;

    /// <summary>Stands for "no parent", so that any widget can be the root of a template.</summary>
    public static Entity? Root => null;

    /// <summary>A canvas with the learning screens' scale, which keeps its touches from the game behind it.</summary>
    public static UiCanvas Canvas(string name = "Canvas", int sortingOrder = 0) =>
        Root.AddLayer(name)
            .Node.Add(() =>
                new UiCanvas
                {
                    SortingOrder = sortingOrder,
                    SwallowsTouches = true,
                    ReferenceSize = new(2340, 1080),
                    Match = 0.6f,
                }
            );

    /// <summary>A root that covers the canvas it is put on, with a child "Backdrop" if one is given.</summary>
    public static Node Screen(string name, Backdrop? backdrop = null)
    {
        var screen = Root.AddLayer(name).Node;
        if (backdrop is { } picture)
        {
            screen.AddBackdrop(picture);
        }

        return screen;
    }

    internal static Node NodeOf(Entity thing) => thing as Node ?? ((Component)thing).Node;
}
