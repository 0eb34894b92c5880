using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Main;

/// <summary>The widgets that only the game's own screens have.</summary>
internal static class GameWidgets
{
    private const float DockTravel = 260;
    private const float DockTime = 2;

    /// <summary>A round button that shrinks and clicks in the game's own way.</summary>
    public static GuiScaleButton AddScaleButton(
        this Entity? parent,
        string name,
        Icon icon,
        Tone tone = Tone.Orange,
        float size = 150
    )
    {
        var area = parent.AddImage(name).Sized(size, size).Tinted(Rgba.Clear);
        area.AddBadge("Art", icon, tone, size).Untouchable();
        area.Node.Add<UiEventTrigger>();
        return area.Node.Add(() => new GuiScaleButton { PressedScale = 1 });
    }

    /// <summary>Puts a button into a corner, from which it slides off the screen while its key is hidden.</summary>
    public static T Docked<T>(this T button, string key, Alignment corner, float inset = 0)
        where T : UiButton
    {
        var place = button
            .Node.Parent.AddBox(key + "Dock", button.Node.UiRect.Width, button.Node.UiRect.Height)
            .Pin(corner, 36 + inset, 30);
        var away = Vec3.Up * (corner is Alignment.TopLeft or Alignment.TopRight ? DockTravel : -DockTravel);
        button.Node.SetParent(place.Node, keepWorldPose: false);
        place.Node.Add(() =>
            new GuiImageBasedTweenDock
            {
                m_Key = key,
                m_PhysicsImage = button.Get<UiImage>(),
                m_Transform = button.Node,
                m_Hidden = away,
                m_Time = DockTime,
            }
        );
        return button;
    }

    /// <summary>Has the first label on or under a widget take its text for a key of the language tables.</summary>
    public static T Localized<T>(this T widget)
        where T : Component
    {
        widget.Label.Node.Add<LocalizedText>();
        return widget;
    }

    /// <summary>Leaves the sound of a press to the code that answers it.</summary>
    public static UiButton Quiet(this UiButton button)
    {
        button.Pressed.Unbind(WidgetSounds.Press);
        return button;
    }

    /// <summary>A root with a "Camera" and a canvas "UI", which is so many units high and shows while the camera is on.</summary>
    public static Node Overlay(string name, float height, int order)
    {
        var root = new Node(name);
        var canvas = Ui
            .Root.AddLayer("UI")
            .Node.Add(() =>
                new UiCanvas
                {
                    SortingOrder = order,
                    ReferenceSize = new(height * Screen.Aspect, height),
                    Camera = AddCamera(root),
                }
            );
        canvas.Node.SetParent(root);
        return root;
    }

    /// <summary>A "Panel" that fills an overlay of that height and is laid out in the widgets' usual units.</summary>
    public static Node AddSheet(this Node canvas, float height)
    {
        var panel = canvas.AddBox("Panel", Ui.Width + 2, Ui.Height).Node;
        panel.LocalScale = Vec3.One * (height / Ui.Height);
        return panel;
    }

    public static Camera AddCamera(Node? parent, string name = "Camera") =>
        new Node(name, parent).Add(() =>
            new Camera
            {
                Order = 100,
                LayerMask = 1 << GameLayers.Gui,
                Background = null,
            }
        );
}
