namespace Marrowvale.Engine.Drawing;

/// <summary>Works out once a frame what each running camera sees, and tells the nodes concerned.</summary>
public static class Cameras
{
    private static readonly List<Camera> Running = [];
    private static readonly List<Camera> Ordered = [];

    internal static ActiveList<Drawable> Drawables { get; } = new();

    /// <summary>Whether the cameras' sights are those of this very moment, so that drawing need not look again.</summary>
    internal static bool HaveJustLooked { get; private set; }

    internal static void Add(Camera camera) => Running.Add(camera);

    internal static void Remove(Camera camera) => Running.Remove(camera);

    internal static Camera? FindMain() => Running.Find(static camera => camera.Node.Tag == Camera.MainTag);

    internal static void BeforeDrawing()
    {
        foreach (var camera in InOrder())
        {
            Tell(camera.Node, static component => component.OnBeforeRender());
            camera.Sight.Gather(camera);
            foreach (var seen in camera.Sight.Seen)
            {
                seen.Drawable.WasSeen = true;
                Tell(seen.Drawable.Node, static component => component.OnAboutToBeDrawn());
            }
        }
        foreach (var drawable in Drawables)
        {
            drawable.ReportVisible(drawable.WasSeen || drawable.IsOnCanvas);
            drawable.WasSeen = false;
        }
        FrameDrawer.DrawLastingTargets(Ordered);
        HaveJustLooked = true;
    }

    internal static void AfterDrawing() => HaveJustLooked = false;

    /// <summary>A stable insertion sort, into a list that cameras can come and go beside.</summary>
    internal static List<Camera> InOrder()
    {
        Ordered.Clear();
        foreach (var camera in Running)
        {
            var place = Ordered.Count;
            while (place > 0 && Ordered[place - 1].Order > camera.Order)
            {
                place--;
            }
            Ordered.Insert(place, camera);
        }
        return Ordered;
    }

    internal static void Tell(Node node, Action<Component> hook)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            try
            {
                if (node.Components[i] is { Enabled: true } component)
                {
                    hook(component);
                }
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }
}
