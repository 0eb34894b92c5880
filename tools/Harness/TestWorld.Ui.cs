namespace Marrowvale.Harness;

// The UI as a player meets it: things are found by what they are called or say, and worked with real touches.
public partial class TestWorld
{
    private const int ProbesAcross = 7;

    /// <summary>Puts a screen on a canvas with the learning screens' scale, and lets it settle for two frames.</summary>
    public Node ShowUi(Func<Node> build) => ShowUi(new Template(build));

    public Node ShowUi(Template screen)
    {
        var canvas = new Node("Canvas").Add(() => new UiCanvas { ReferenceSize = new(2340, 1080), Match = 0.6f });
        canvas.SwallowsTouches = true;
        canvas.Node.Add<UiEventSystem>();
        var copy = screen.Spawn(canvas.Node);
        Step(2);
        return copy;
    }

    /// <summary>
    /// The active UI node with this name, end of a path ("Card/Close") or shown text. Of several, the first that a
    /// finger can reach is taken. "(Clone)" need not be given.
    /// </summary>
    public Node FindUi(string what) =>
        MatchingUi(what) is [var first, ..] matches
            ? matches.FirstOrDefault(node => ReachablePoint(node) is not null, first)
            : throw new InvalidOperationException(
                $"No UI is called or says \"{what}\". It says: {string.Join(" | ", ShownTexts())}"
            );

    /// <summary>Whether such a node is on the screen and not faded or scaled away. It may be covered.</summary>
    public bool ShowsUi(string what) => MatchingUi(what).Any(IsSeen);

    /// <summary>Whether a finger could land on such a node now, and find its control usable.</summary>
    public bool CanTapUi(string what) => TapPoint(what) is not null;

    /// <summary>Where a finger would land on such a node with a usable control, if anywhere.</summary>
    public static Vec2? TapPoint(string what) =>
        MatchingUi(what)
            .Where(node => node.GetAbove<UiControl>()?.IsUsable != false)
            .Select(ReachablePoint)
            .FirstOrDefault(point => point is not null);

    /// <summary>What the labels on the screen say, without their tags.</summary>
    public string[] ShownTexts() => [.. SeenLabels().Select(label => label.Layout.ShownText)];

    /// <summary>A point at which a finger lands on the node. Fails, saying why, if there is none.</summary>
    public Vec2 PointOn(Node node)
    {
        if (ReachablePoint(node) is { } point)
        {
            return point;
        }

        var area = node.UiRect.ScreenArea;
        var reason =
            !node.IsActive ? "is not active"
            : node.UiRect.IsCollapsed ? "is scaled to nothing"
            : !area.Overlaps(ScreenRect) ? $"is off the screen, at {area}"
            : UiSystem.ElementAt(area.Center) is { } cover
                ? $"is covered, clipped or takes no touches: a finger lands on {cover.Node.Path}"
            : "takes no touches";
        throw new InvalidOperationException($"{node.Path} {reason}.");
    }

    public void TapUi(string what) => TapUi(FindUi(what));

    public void TapUi(Node node) => Tap(PointOn(node));

    public void DragUi(Node node, Node onto) => Drag(PointOn(node), onto.UiRect.ScreenArea.Center);

    /// <summary>Drags a slider's handle to a value.</summary>
    public void SlideUi(UiSlider slider, float value)
    {
        var track = slider.Handle!.Node.Parent!.UiRect.ScreenArea;
        var way = Maths.InverseLerp(slider.Min, slider.Max, value) - slider.Share;
        var from = PointOn(slider.Handle.Node);
        Drag(from, from + (slider.Vertical ? Vec2.Up : Vec2.Right) * track.Size * way, rest: 0.05f);
    }

    /// <summary>Drags the scroll view above a node until the node is in the middle of it, or an end is reached.</summary>
    public void ScrollUiTo(string what)
    {
        var node = FindUi(what);
        var view =
            node.GetAbove<UiScrollView>() ?? throw new InvalidOperationException($"{node.Path} is in no scroll view.");
        for (var tries = 0; tries < 40 && !view.Viewport.ScreenArea.Contains(node.UiRect.ScreenArea.Center); tries++)
        {
            var window = view.Viewport.ScreenArea;
            var way = Vec2.Max(
                Vec2.Min(window.Center - node.UiRect.ScreenArea.Center, window.Size * 0.8f),
                window.Size * -0.8f
            );
            Drag(window.Center - way / 2, window.Center + way / 2, rest: 0.4f);
            Run(0.3f);
        }
    }

    /// <summary>Taps an input field and replaces its text by typing.</summary>
    public void TypeInto(string what, string text) => TypeInto(FindUi(what), text);

    public void TypeInto(Node field, string text)
    {
        TapUi(field);
        if (field.GetAbove<UiInputField>() is not { IsFocused: true })
        {
            throw new InvalidOperationException($"{field.Path} did not take the keyboard.");
        }

        PressWith(Key.Control, Key.A);
        Press(Key.Backspace);
        Type(text);
    }

    public void PressWith(Key modifier, Key key)
    {
        InputFeed.KeyDown(modifier);
        Press(key);
        InputFeed.KeyUp(modifier);
        Step();
    }

    /// <summary>The labels on the screen whose text sticks out of their rectangle or off the screen.</summary>
    public string[] ClippedTexts() =>
        [.. SeenLabels().Where(IsClipped).Select(label => $"{label.Node.Path}: \"{label.Layout.ShownText}\"")];

    private static Rect ScreenRect => new(0, 0, Screen.Width, Screen.Height);

    // Text that scrolls, in a list or in a field, is meant to be cut off.
    private static bool IsClipped(UiLabel label)
    {
        var text = label.Rect.ToScreen(label.Layout.Bounds);
        var leavesScreen = !ScreenRect.Grown(1).Contains(text.Min) || !ScreenRect.Grown(1).Contains(text.Max);
        return label.Editor == null
            && (label.Layout.Overflows || (leavesScreen && label.GetAbove<UiScrollView>() is null));
    }

    private static IEnumerable<UiLabel> SeenLabels() =>
        Stage
            .FindAll<UiLabel>()
            .Where(label => label is { IsRunning: true, Alpha: > 0, Layout.CharacterCount: > 0 } && IsSeen(label.Node));

    private static bool IsSeen(Node node) =>
        node.GetAbove<UiCanvas>() is { IsShown: true }
        && UiGroup.AlphaOf(node) > 0
        && !node.UiRect.IsCollapsed
        && node.UiRect.ScreenArea.Grown(1).Overlaps(ScreenRect);

    private static Node[] MatchingUi(string what)
    {
        var path = "/" + what.Replace("(Clone)", "");
        var named = Stage
            .FindAll<UiRect>()
            .Select(rect => rect.Node)
            .Where(node => ("/" + node.Path.Replace("(Clone)", "")).EndsWith(path, StringComparison.Ordinal));
        return [.. named, .. SeenLabels().Where(label => label.Layout.ShownText == what).Select(label => label.Node)];
    }

    // A label takes no touches itself, so it stands for the control, or else the parent, that it is on.
    private static Vec2? ReachablePoint(Node node)
    {
        var taker = node.Get<UiElement>() is { TakesTouches: false }
            ? node.GetAbove<IPointerListener>() as Component
            : null;
        var target = taker?.Node ?? node;
        var area = node.UiRect.ScreenArea;
        var probes = Enumerable
            .Range(0, ProbesAcross * ProbesAcross)
            .Select(i =>
                area.Min + area.Size * new Vec2(i % ProbesAcross + 0.5f, i / ProbesAcross + 0.5f) / ProbesAcross
            )
            .OrderBy(point => Vec2.Distance(point, area.Center));
        return probes
            .Cast<Vec2?>()
            .FirstOrDefault(point =>
                ScreenRect.Contains(point!.Value) && UiSystem.ElementAt(point.Value)?.Node.IsWithin(target) == true
            );
    }
}
