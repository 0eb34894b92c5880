/*
 * Builds the map's buttons and the hints that teach their use. Buttons makes a tree of its own,
 * whose clicks go to MapLoader and whose docks are known by their GuiKeys. AddPrompts hangs a
 * separate canvas under the map's root, and each frame switches it and the lesson on or off
 * together. The home and zoom buttons each carry two pictures, and a component that is given both.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.Features;
using Marrowvale.Game.WorldMap;
using static Marrowvale.Game.Features.TutorialManagerTumbo;

namespace Marrowvale.Content.Map;

/// <summary>The map's three buttons, and the tutorial's three prompts.</summary>
internal static class MapScreen
{
    private const float IconSize = 76;

    /// <summary>Slides are short, since the zoom button slides at each change of camera mover and is deaf then.</summary>
    private const float SlideTime = 0.6f;

    /// <summary>The middle of the zoom button, from the bottom right corner.</summary>
    private static readonly Vec2 ZoomButtonPlace = new(-111, 105);

    /// <summary>
    /// The handlers read MapLoader.Instance at the click and not here, so the buttons can be built
    /// before there is a loader.
    /// </summary>
    public static Node Buttons()
    {
        var root = Ui.Root.AddLayer("Map_Template").Node;
        AddHomeButton(root);
        AddZoomButton(root);
        root.AddScaleButton("Reload", Icon.Reload, Tone.Teal, 124)
            .OnClick(() => MapLoader.Instance.OnReload())
            .Docked(GuiKeys.MapReload, Alignment.TopRight);
        // Must follow the last button, since it sets the slide time only of docks that exist by
        // now.
        Array.ForEach(root.GetAllBelow<GuiImageBasedTweenDock>(), dock => dock.m_Time = SlideTime);
        return root;
    }

    public static void AddPrompts(Node root)
    {
        var lesson = root.Add<TutorialManagerTumbo>();
        // One step above the buttons, so that the hand is drawn over the zoom button, and deaf to
        // touches, so that a tap there still reaches the button beneath.
        var canvas = Ui.Canvas("Prompts", CanvasOrder.Gui + 1);
        canvas.SwallowsTouches = false;
        canvas.Node.SetParent(root, keepWorldPose: false);
        // The lesson waits while a dialog or the questions cover the map.
        root.EachFrame(() =>
            lesson.Enabled = canvas.Enabled =
                !BrindleUI.uienabled && GuiElementsManager.Instance.GetVisualState(GuiKeys.MapZoom)
        );

        var tap = Liveliness
            .Every(1.4f)
            .Move("Hand", new(-0.5f, 0.55f), new(-0.1f, 0.1f), new(-0.5f, 0.55f))
            .Scale("Ring", 1, (0.45, 1), 2.4)
            .Fade("Ring", 0, (0.4, 0), (0.5, 1), 0);
        var drag = Liveliness.Every(3).MoveX("Hand", 0, 1.5, 0, -1.5, 0);
        var pinch = Liveliness.Every(2.2f).MoveX("Left", 0, -0.55, 0).MoveX("Right", 0, 0.55, 0).Bob("Wheel", 0.14);
        // A box of no size at the button's middle, anchored to the same corner, keeps the hand on
        // the button whatever the size of the screen.
        AddPrompt(
            canvas.AddBox("ZoomPlace", 0, 0).Anchored(Alignment.BottomRight, ZoomButtonPlace.X, ZoomButtonPlace.Y).Node,
            Prompt.ZoomButton,
            "Tap",
            tap
        );
        AddPrompt(canvas.AddBox("DragPlace", 0, 0).At(0, -40).Node, Prompt.Move, "Drag", drag);
        AddPrompt(canvas.AddBox("PinchPlace", 0, 0).At(0, -290).Node, Prompt.Zoom, "Pinch", pinch);
    }

    /// <summary>A child that shows a sprite at a width, in its parent's units.</summary>
    public static SpriteView AddSprite(this Node parent, string name, Sprite sprite, float width) =>
        new Node(name, parent) { LocalScale = Vec3.One * (width / sprite.Bounds.Width) }.Add(() =>
            new SpriteView { Sprite = sprite }
        );

    private static void AddHomeButton(Node root)
    {
        var button = root.AddScaleButton("Home", Icon.Home)
            .OnClick(() => MapLoader.Instance.OnHome())
            .Docked(GuiKeys.MapHome, Alignment.TopLeft);
        var icon = button.Node["Art/Icon"];
        // Only the image is switched off. The node itself stays active, since the house and the
        // arrow hang from it.
        icon.Get<UiImage>()!.Enabled = false;
        button.Node.Add(() =>
            new MapBack
            {
                m_Home = icon.AddSprite("House", WidgetArt.Of(Icon.Home), IconSize),
                m_Back = icon.AddSprite("Arrow", WidgetArt.Of(Icon.Back), IconSize),
            }
        );
    }

    private static void AddZoomButton(Node root)
    {
        var button = root.AddScaleButton("Zoom", Icon.ZoomIn)
            .OnClick(() => MapLoader.Instance.OnZoomButton())
            .Docked(GuiKeys.MapZoom, Alignment.BottomRight);
        // Hidden at first, so the button begins with the plus, which is its own icon.
        var minus = button
            .Node["Art"]
            .AddIcon("Minus", Icon.ZoomOut, colour: Rgba.White)
            .Sized(IconSize, IconSize)
            .Hidden();
        button.Node.Add(() => new ZoomButton { m_Plus = button.Node["Art/Icon"], m_Minus = minus.Node });
    }

    private static void AddPrompt(Node place, Prompt prompt, string art, MotionClip gesture)
    {
        // The node's name doubles as the tutorial's key below, so it must stay KeyOf(prompt).
        var node = new Node(KeyOf(prompt), place) { LocalScale = Vec3.One * Sprite.ArtPixelsPerUnit };
        Art.Sheet("Map/Prompts")[art].Build(node).Plays(gesture);
        // The sizes join up in order: held at 0, from 0 to 1 by way of 1.12, a slow pulse from 1
        // to 1.03 and back, then from 1 to 0. Each clip starts where the one before ends, so the
        // prompt does not jump when they play in turn. They scale the whole picture, while the
        // gesture moves the parts within it.
        var player = node.CanPlay(
            new MotionClip("Prompt_0", 0.1f).Scale(art, 0).Ending(ClipEnd.Hold),
            new MotionClip("Prompt_1", 0.7f).Scale(art, 0, (0.6, 1.12), 1).Ending(ClipEnd.Hold),
            new MotionClip("Prompt_2", 2).Scale(art, 1, 1.03, 1).Looping(),
            new MotionClip("Prompt_3", 0.7f).Scale(art, 1, (0.5, 0), 0).Ending(ClipEnd.Hold)
        );
        // The player drops its clip while the map is hidden, and must come back at rest.
        player.PlaysOnActivate = true;
        node.Add(() => new TutorialAnimation { m_Key = node.Name, m_Animation = player });
    }
}
