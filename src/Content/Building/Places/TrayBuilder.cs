namespace Marrowvale.Content.Building;

/// <summary>The tray that slides up from the bottom of an island's screen.</summary>
internal static class TrayBuilder
{
    /// <summary>The row's layout adds this much to every place in the panel.</summary>
    private const float PanelShift = 6;
    private const float LongestRow = 120;
    private const float SlideSeconds = 0.4f;
    private const float SecondsToChoose = 20;
    private const float SlotBarRadius = 0.3f;

    /// <summary>The fence is laid out by its bars' left edges.</summary>
    private const float HalfSpacing = 0.2f;

    /// <summary>From where the fence is told to end up to the tray's upper edge, so that a head can be touched too.</summary>
    private const float ToTheEdge = 0.95f;

    public static void Install() => Catalog.AddTemplate(ObjectToGUIBase.SelectionBodyTemplate, SlotBar);

    public static CharacterSelection AddTo(Island island)
    {
        var camera = island.Camera;
        var halfWidth = island.Camera.Size * Screen.Aspect;
        var tray = new Node("Tray%1", camera.Node.MarkAt("TrayAnchor", new(0, -camera.Size, Depths.Tray)));
        tray.Add<StaticObject>();
        var selection = tray.Add(() => new CharacterSelection { m_CloseTime = SecondsToChoose });
        tray.Add<SelectorBehaviourModel>();
        tray.Add(() =>
            new TweenPositionY_NoOrder
            {
                Enabled = false,
                duration = SlideSeconds,
                method = UITweener.Method.EaseOut,
            }
        );

        // The tray switches only the bodies on its own node.
        tray.Add(() =>
            new PhysicsCapsule
            {
                m_AObject = new Node("A", tray) { LocalPosition = new(-halfWidth, -0.6f) },
                m_BObject = new Node("B", tray) { LocalPosition = new(LongestRow, -0.6f) },
                m_Radius = 1.5f,
            }
        );

        var strip = new Node("Background", tray) { LocalPosition = new(-halfWidth, 0) };
        var tile = Hud.Drawing["TrayTile"].Build(strip);
        selection.m_DynamicRows = [strip.Add(() => new DynamicCharSelectionBG { m_repeatObjects = [tile] })];
        island.Destinations.m_CharacterSelectPanel = new Node("Panel", tray) { LocalPosition = new(-PanelShift, 0) };
        return selection;
    }

    /// <summary>One upright of the fence of bodies by which a thing in the tray is picked.</summary>
    private static Node SlotBar()
    {
        var bar = new Node();
        bar.Add(() =>
            new PhysicsSelectionBody
            {
                m_AObject = new Node("a", bar) { LocalPosition = new(HalfSpacing, 0) },
                m_BObject = new Node("top", new Node("b", bar)) { LocalPosition = new(HalfSpacing, ToTheEdge) },
                m_Radius = SlotBarRadius,
            }
        );
        return bar;
    }
}
