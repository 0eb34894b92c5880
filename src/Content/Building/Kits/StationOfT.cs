namespace Marrowvale.Content.Building;

/// <summary>A kit's station as it is being built: a selector, tabs, swatches and a back button that ride with the camera.</summary>
internal sealed class Station<T> : Station
    where T : Compositor, new()
{
    private const float SlideTime = 2;
    private const float SideWidth = 3.2f;
    private const float SelectorHeight = 3;
    private const float ButtonPitch = 1.22f;
    private const int TabsInColumn = 5;
    private const float SwatchPitch = 1;
    private const float DestinationBehind = 50;

    private readonly string _key;
    private readonly List<Node> _tabs = [];
    private readonly GuiPhysicsBasedTweenDock _left;
    private readonly GuiPhysicsBasedTweenDock _right;

    /// <param name="island">Whose camera it rides with.</param>
    /// <param name="guiKey">The key that the station's class sets; also its name in saves.</param>
    /// <param name="zoom">The camera's size while it is open; 5 is no zoom.</param>
    public Station(Island island, string guiKey, float zoom)
    {
        _key = guiKey;
        var anchor = new Node($"{guiKey}Anchor", island.Camera.Node);
        anchor.Position = anchor.Position.WithZ(Depths.Tray);
        Root = new Node($"{guiKey}%1", anchor);
        Root.Add<StaticObject>();
        Compositor = Root.Add(() =>
            new T
            {
                m_Zoom = zoom,
                m_CircleRadius = Reach,
                m_ZoomDelayIn = 0.2f,
                m_ToGameMoverDelay = 0.3f,
                m_LeftCentrise = AddCentreMark(PhysicsButtonOrent.Left, 1.5f),
                m_RightCentrise = AddCentreMark(PhysicsButtonOrent.Right, 3.5f),
            }
        );
        Root.Add<UniversalSelectorBehaviourModel>();
        Root.Add<UniversalSelectorPanelTween>();

        Panel = Compositor.m_PanelTransform = Compositor.m_DragTransform = AddSelector();
        _left = AddDock<GuiPhysicsBasedTweenDock>("Left", new(-HalfView.X, HalfView.Y), Vec3.Left * SideWidth);
        _right = AddDock<GuiPhysicsBasedTweenDock>("Right", HalfView, Vec3.Right * SideWidth);
        AddBackButton();

        // The selector moves with the camera, and so does a composition that has travelled into the station.
        var view = island.Rig.Get<CameraControll>()!;
        view.m_MomentalAutoRefreshTransforms = [.. view.m_MomentalAutoRefreshTransforms, Root];
        if (Compositor is ColorCompositor painter)
        {
            painter.m_MaterialColorTransforms = [Panel];
        }
    }

    public Node Root { get; }

    public T Compositor { get; }

    /// <summary>Slides up from below. Its origin is the left end of its upper edge.</summary>
    public Node Panel { get; }

    /// <summary>A node at the middle of the screen's upper edge that slides in with the rest, as for a row of stars.</summary>
    public Node AddTop() => AddDock<GuiPhysicsBasedTweenDock>("Top", new(0, HalfView.Y), Vec3.Up * 2).m_Transform!;

    /// <summary>A place on the screen for a composition that travels into the station, where it has its true size.</summary>
    public Node AddDestination(float y)
    {
        var scale = HalfView.Y / Compositor.m_Zoom;
        return new("Destination", Root)
        {
            LocalPosition = new(0, y, DestinationBehind),
            LocalScale = new(scale, scale, 1),
        };
    }

    /// <summary>Adds the tab and the row of the next type of part, counting from 0.</summary>
    public SelectorRow AddTab<TButton>(ArtPart icon, Func<TButton> make)
        where TButton : CompositorViewButton => AddTab<TButton, CompositorViewBase>(icon, make);

    /// <inheritdoc cref="AddTab{TButton}"/>
    public SelectorRow AddTab<TButton, TView>(ArtPart icon, Func<TButton> make)
        where TButton : CompositorViewButton
        where TView : UniversalSelectorView, new()
    {
        var (column, row) = Math.DivRem(_tabs.Count, TabsInColumn);
        var tab = Drawing["Tab"].Build(_left.m_Transform, $"Tab{_tabs.Count}", Depths.SceneryStep);
        tab.LocalPosition = new(0.85f + column * ButtonPitch, -1.1f - row * ButtonPitch);
        var lifted = new Node("Icon", new Node("Face", tab) { LocalPosition = Vec3.Back });
        SelectorRow.Fit(icon.Show(lifted), icon, Vec2.One * 0.74f);
        tab.Add(() =>
        {
            var button = make();
            button.m_Base = Compositor;
            button.m_Icon = lifted;
            button.m_UseScaling = true;
            button.m_Selected = tab["Selected"];
            button.m_NotSelected = tab["NotSelected"];
            button.m_SelectedIconDisplace = Vec3.Up * 0.04f;
            return button;
        });
        AddBody(_left, tab, ButtonPitch / 2);
        _tabs.Add(tab);
        return SelectorRow.Add<TView>(Panel, $"View{_tabs.Count - 1}");
    }

    /// <summary>Two columns of swatches, for a station that is a <see cref="ColorCompositor"/>.</summary>
    public void AddSwatches<TSwatch>(int count, CompositorObjectColorContainerType table = default)
        where TSwatch : CompositorColor, new()
    {
        var palette = Drawing["Palette"].Show(_right.m_Transform);
        palette.LocalPosition = new(-1.25f, -4.55f);
        var row = palette.Add(() => new CompositorColorRootBase { m_Compositor = (Compositor as ColorCompositor)! });
        var rows = (count + 1) / 2;
        var shrink = MathF.Min(1, 5f / rows);
        foreach (var index in Enumerable.Range(0, count))
        {
            var swatch = Drawing["Swatch"].Show(palette, $"Swatch{index}");
            var cell = new Vec2(index % 2 - 0.5f, ((rows - 1) / 2f - index / 2) * shrink);
            swatch.LocalPosition = (cell * SwatchPitch).WithZ(-1);
            swatch.LocalScale = Vec3.One * shrink;
            swatch.Add(() =>
                new TSwatch
                {
                    m_Type = table,
                    m_Index = index,
                    m_Root = row,
                }
            );
            AddBody(_right, swatch, SwatchPitch * shrink / 2);
        }
        var ring = new Node("Ring", palette) { LocalScale = Vec3.One * shrink };
        Drawing["Ring"].Show(ring).LocalPosition = Vec3.Back;
        ring.Add(() => new CompositorColorMarker { m_Transform = ring });
    }

    /// <summary>Makes a prop the button that opens this station. Its parts "Idle" and "Pressed" take turns.</summary>
    public TButton AddButton<TButton>(Thing thing, CompositorCompositionRoot composition, Node cameraPoint)
        where TButton : DragonHouseComposeButton, new() =>
        thing
            .Touchable()
            .Add(() =>
                new TButton
                {
                    m_Compositor = Compositor,
                    m_Composition = composition,
                    m_CameraPoint = cameraPoint,
                    m_IdleTransform = thing.Find("Idle"),
                    m_PressedTransform = thing.Find("Pressed"),
                }
            );

    private static void AddBody(GuiPhysicsBasedTweenDock dock, Node button, float radius) =>
        dock.m_Body = [.. dock.m_Body, button.Add(() => new PhysicsButton { m_Radius = radius })];

    private Node AddCentreMark(PhysicsButtonOrent side, float inward)
    {
        var mark = new Node($"{side}Centrise", Root);
        mark.Add(() => new PhysicsButtonRect { m_LeftRightOrent = side, m_Distance = new(inward, 0) });
        return mark;
    }

    private TDock AddDock<TDock>(string name, Vec2 at, Vec3 away)
        where TDock : GuiPhysicsBasedTweenDock, new()
    {
        var place = new Node($"{name}Dock", Root) { LocalPosition = at };
        var slider = new Node(name, place) { LocalPosition = away };
        return place.Add(() =>
            new TDock
            {
                m_Key = _key,
                m_Transform = slider,
                m_Hidden = away,
                m_Time = SlideTime,
            }
        );
    }

    private Node AddSelector()
    {
        var dock = AddDock<CompositorDock>("Selector", new(-HalfView.X, SelectorTop), Vec3.Down * SelectorHeight);
        var panel = dock.m_Transform!;
        var width = 2 * HalfView.X;
        Drawing["Selector"].Show(panel, "Shelf");
        Vec2[] outline = [new(0, 0), new(0, -SelectorHeight), new(width, -SelectorHeight), new(width, 0)];
        dock.m_Compositor = Compositor;
        dock.m_Body = [Bodies.Polygon(panel, outline, PhysicsBodyType.Click, Root)];
        return panel;
    }

    private void AddBackButton()
    {
        var back = Drawing["Done"].Show(_right.m_Transform, "BackButton");
        back.LocalPosition = new(-1.25f, -0.95f);
        back.Add(() => new CompositorBackButton { m_Compositor = Compositor, m_UseScaling = true });
        back.Add<CompositorBackButtonGraphics>();
        AddBody(_right, back, 0.8f);
    }
}
